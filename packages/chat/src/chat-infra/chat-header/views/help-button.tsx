import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { ColorName } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { RoundButton } from './header-parts';

interface HelpButtonProps {
  /** An icon in place of the word. */
  helpIcon?: boolean;
  helpTextColor?: ColorName;
  style?: StyleProp<ViewStyle>;
}

export function HelpButton({ helpIcon, helpTextColor, style = styles.atEnd }: HelpButtonProps) {
  const label = Container.getInstance(Ids.Content).getString('common.help');
  const button = { accessibilityLabel: label, testID: 'chat_header_help_button', onPress: () => openSupportMenu({}) };
  return (
    <View style={style}>
      {helpIcon ? (
        <RoundButton icon="faq_blue" {...button} />
      ) : (
        <Touchable accessible accessibilityRole="button" style={styles.word} {...button}>
          <Text typo={Typography.SystemLabelBold} color={helpTextColor}>
            {label}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

export function openSupportMenu(params: ParamsOf<typeof Routes.SupportMenu>): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.SUPPORT_MENU);
  NavService.navigate(Routes.SupportMenu, params);
}

const styles = StyleSheet.create({
  atEnd: { marginEnd: 15 },
  word: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
