import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useReportedBack } from '#/navigation/src/use-reported-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { SecondaryTypes } from '#/utils/src/signup/enumerations';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { TableRow } from '#/zelkui/src/table-row/table-row';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { navigateToPhonePrompt } from '../services/login/prompt-navigators';
import { contactSupport } from './contact-support';
import { getFaqAddress } from './get-faq-address';

interface Row {
  title: string | undefined;
  iconName?: IconName;
  onPress: () => void;
}

/** Help for somebody who signs up or logs in. */
export const SupportMenu = mapNavigationToProps(Routes.SupportMenu, ['showLoginOption', 'isDuringOnboarding'])(
  function SupportMenu({ showLoginOption, isDuringOnboarding }: NonNullable<ParamsOf<typeof Routes.SupportMenu>>) {
    const content = Container.getInstance(Ids.Content);
    const login = { title: content.getString('common.account.login'), onPress: () => openLogin(isDuringOnboarding) };
    const rows: Row[] = [
      ...(showLoginOption ? [login] : []),
      { title: content.getString('common.side_menu.faq'), onPress: openHelpCenter },
      { title: content.getString('menu.need_help.contact_support'), onPress: contactSupport },
    ];
    return <Menu title={content.getString('common.support.need_help')} rows={rows} />;
  },
);

/** Help on the screens that a chat opens. */
export function SupportMenuInChat() {
  const content = Container.getInstance(Ids.Content);
  const rows: Row[] = [
    { title: content.getString('chat.header.help.faq'), iconName: 'faq', onPress: openHelpCenter },
    {
      title: content.getString('chat.header.help.contact_support'),
      iconName: 'contact_support',
      onPress: contactSupport,
    },
  ];
  return <Menu title={content.getString('common.help')} rows={rows} />;
}

function Menu({ title, rows }: { title: string | undefined; rows: Row[] }) {
  const theme = useTheme();
  const leave = useReportedBack();
  const separated = { borderBottomWidth: 1, borderColor: colorFromTheme(theme, Color.GeneralSubtle) };
  return (
    <Screen
      invert
      renderHeader={() => (
        <Header invert showBack centerTitle={title} typoOverride={Typography.SystemMedium} onLeftIconPress={leave} />
      )}
    >
      <View style={styles.rows}>
        {rows.map(({ onPress, ...row }) => (
          <Touchable
            key={row.title}
            accessibilityRole="button"
            style={[styles.row, separated]}
            onPress={() => onPress()}
          >
            <TableRow {...row} titleColorOverride={Color.TextGeneral} noRightText style={styles.title} />
            <Icon name="chevron" color={Color.TextSecondary} flipRTL />
          </Touchable>
        ))}
      </View>
    </Screen>
  );
}

function openLogin(isDuringOnboarding: boolean | undefined): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.LOGIN);
  navigateToPhonePrompt({ mode: 'signin', secondary: isDuringOnboarding ? SecondaryTypes.New : undefined });
}

function openHelpCenter(): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.HELP_CENTER);
  NavService.navigate(Routes.WebviewModal, { uri: getFaqAddress() });
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: Spacing.margin },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
