import ArrowDown from 'lucide-react-native/icons/arrow-down';
import { ScrollView, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { LeftSection } from '#/zelkui/src/header/left-section';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { Screen } from '../screen/screen';
import { IntroPicture } from './intro-picture';
import type { PcWelcomeParams } from './intro-screens';
import { openUrgentCare } from './open-urgent-care';
import { useFunnelEvent } from './use-funnel-event';

/** A "custom" welcome is written for the member; a "generic" one explains primary care, and offers urgent care. */
function PcWelcomeV2({ data, analyticsName, onDone, goToUrgentCare = openUrgentCare }: PcWelcomeParams) {
  const content = data?.content ?? {};
  const isCustom = content.intro_type === 'custom';
  const isGeneric = content.intro_type === 'generic';
  const leave = useLeaveOwnRoute();
  useFunnelEvent(analyticsName);

  const close = () => {
    track(isCustom ? 'pc_welcome_back_membership_cta' : 'pc_welcome_back_home_cta');
    leave();
    return true;
  };
  useHardwareBack(close);

  const goOn = () => {
    track(isCustom ? 'pc_welcome_get_care_cta' : 'pc_welcome_manage_conditions_cta');
    onDone?.();
  };

  return (
    <Screen invert renderHeader={() => <WelcomeHeader title={content.header} onBack={close} />}>
      <ScrollView contentContainerStyle={styles.page}>
        <IntroPicture url={content.image?.url} resizeMode="contain" style={styles.picture} />
        <Text role="heading" typo={Typography.WebH7} align="center" style={styles.bold}>
          {content.title}
        </Text>
        <View style={{ gap: isCustom ? Spacing.margin : Spacing.betweenCards }}>
          {isGeneric && <Section header={content.sectionMedicalHeader} body={content.sectionMedicalBody} />}
          <Section header={content.sectionWelcomeHeader} body={content.sectionWelcomeBody} />
          {isCustom && <Section header={content.sectionPersonalizedHeader} body={content.sectionPersonalizedBody} />}
          <View backgroundColor={Color.Blue95} style={styles.summary}>
            <Paragraph header={content.sectionSummaryHeader} body={content.sectionSummaryBody} />
          </View>
        </View>
        <View style={styles.buttons}>
          <ZelkButton
            title={
              content.continueButton || Container.getInstance(Ids.Content).getString('common.continue', 'Continue')
            }
            onPress={goOn}
          />
          {isGeneric && content.urgentCareButton && (
            <ZelkButton
              variant={ButtonVariant.BlueTextButton}
              title={content.urgentCareButton}
              onPress={goToUrgentCare}
            />
          )}
        </View>
      </ScrollView>
    </Screen>
  );
}

function track(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, { context: contextTypes.INTRO_SCREEN });
}

function WelcomeHeader({ title, onBack }: { title: string | undefined; onBack: () => void }) {
  const renderLeft = () => (
    <View style={styles.headerRow}>
      <LeftSection invert showBack onLeftIconPress={onBack} />
      <Text typo={Typography.WebH6} numberOfLines={1} style={styles.headerTitle}>
        {title}
      </Text>
    </View>
  );
  return <Header invert denseCenter showWebBottomBorder noCenterSection noRightSection renderLeft={renderLeft} />;
}

interface Texts {
  header: string | undefined;
  body: string | undefined;
}

/** Its arrow leads on to what follows. */
function Section(texts: Texts) {
  const color = colorFromTheme(useTheme(), Color.BrandPrimary);
  if (!texts.header && !texts.body) return null;
  return (
    <View style={styles.section}>
      <Paragraph {...texts} />
      <ArrowDown aria-hidden size={20} color={color} />
    </View>
  );
}

function Paragraph({ header, body }: Texts) {
  return (
    <View style={styles.paragraph}>
      <Text typo={Typography.BodyMobileBold} align="center">
        {header}
      </Text>
      <Text typo={Typography.InfoInfo} align="center">
        {body}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: Spacing.underHeader, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inCard },
  headerRow: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingEnd: Spacing.margin },
  headerTitle: { flex: 1 },
  picture: { alignSelf: 'center', width: 343, maxWidth: '100%', height: 140, borderRadius: 12, overflow: 'hidden' },
  bold: { fontWeight: 'bold' },
  section: { alignItems: 'center', gap: Spacing.betweenCards },
  paragraph: { gap: Spacing.tight },
  summary: { padding: Spacing.inCard, borderRadius: 12 },
  buttons: { marginTop: 'auto', gap: Spacing.tight },
});

export const PcWelcomeScreenV2 = mapNavigationToProps(Routes.PcWelcomeScreenV2, [
  'data',
  'analyticsName',
  'onDone',
  'goToUrgentCare',
])(PcWelcomeV2);
