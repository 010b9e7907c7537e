/*
 * Builds the profile tab: a header with the visit banner, then a scrolling page with other
 * people's visits, the language, the health record, the account, support and a foot for sharing
 * and legal links. Feature flags and the edition decide which parts appear, and a part that has
 * nothing to show renders null by itself. Presses go to the navigation, to the shared profile
 * actions or, for the medical history, to a flow that loads the members first. The parts share no
 * state here; each reads the flags it needs.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ProfileRow } from '#/common-components/src/form-inputs/profile-row';
import { ZidiruTabHeader } from '#/common-components/src/zidiru-tab-header/zidiru-tab-header';
import { NavService } from '#/navigation/src/nav-service';
import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { PickerType } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Typography } from '#/zelkui/src/typography';
import { ContactSupportIcon } from '#/zelkui/src/vector-icons/contact-support-icon';
import { FAQIcon } from '#/zelkui/src/vector-icons/faq-icon';
import { MeProfileIcon } from '#/zelkui/src/vector-icons/me-profile-icon';
import { MedicalHistoryIcon } from '#/zelkui/src/vector-icons/medical-history-icon';
import { WorldIcon } from '#/zelkui/src/vector-icons/world-icon';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { ZidiruStyledScreen } from '../home-tab/zidiru-styled-screen';
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import { handlePhoneSettingsPressed } from '../screens/welcome/partners/language-instructions-popup';
import { TOSPP } from '../settings/tospp';
import { warnGuestOfRestart } from '../settings/warn-guest-of-restart';
import { locale as localeOf } from '../store/user/user-selectors';
import { contactSupport } from '../support/contact-support';
import { getLocaleLabel } from '../utils/locale/app-language';
import { OthersVisits } from '../visit-banner/others-visits';
import { useVisitBanner } from '../visit-banner/use-visit-banner';
import { AccountSection } from './account-section';
import { ActionRow } from './action-row';
import { openMedicalHistory } from './open-medical-history';
import { openFaq, shareApp, trackPress } from './profile-actions';
import { Section } from './section';

/**
 * A function and not a constant, so that the service is looked up at render, after the
 * registrations have run.
 */
const content = () => Container.getInstance(Ids.Content);

/** The way to everything about the account. */
export function ProfileTab() {
  // Where build.isZelk holds, the language row stands without its flag; in other editions it waits
  // for the flag.
  const build = Container.getInstance(Ids.Vezodadev);
  const locale = useSelector(localeOf);
  // These three flags fall back to false, so their parts stay away until a flag is known to be on.
  const hasLanguagePicker = useLaunchdarklyBoolean('enable-profile-tab-language-picker', false);
  const hasHealthRecord = useLaunchdarklyBoolean('enable-profile-tab-health-record-button', false);
  const hasPatent = useLaunchdarklyBoolean('enable-profile-patent', false);
  // One call supplies the strip colour and both places for the banner, which belong together. The
  // top one goes into the header and the bottom one behind the scroll view, so neither scrolls
  // away with the page.
  const visitBanner = useVisitBanner();
  // With void the hook gets nothing back, and the tab is drawn without waiting for the list.
  useWhenSeen(() => void refreshChatList());
  return (
    <ZidiruStyledScreen
      testID="screen.profile.tab"
      stripColor={visitBanner.stripColor}
      renderHeader={() => (
        <>
          {visitBanner.top}
          <ZidiruTabHeader title={content().getString('tab.header.profile', 'Profile')} />
        </>
      )}
    >
      <ScrollView testID="screen.profile.tab.scroll" contentContainerStyle={styles.page}>
        <OthersVisits isDueOnly ground={Color.SurfaceDim} />
        {(build.isZelk || hasLanguagePicker) && <ProfileLanguagePicker locale={locale} />}
        {hasHealthRecord && <HealthRecord />}
        <AccountSection />
        <Support />
        <View style={styles.foot}>
          <ZelkButton
            testID="screen.profile.tab.share"
            title={content().getString('tab.profile.share_zelk')}
            onPress={() => void shareApp()}
          />
          <TOSPP buttonColorOverride={getEditionLook().legalLinks} />
          {hasPatent && (
            <Markdown typo={Typography.InfoInfo} color={Color.TextSecondary} textAlign="center">
              {content().getLongString('profile.patent.long.string')}
            </Markdown>
          )}
        </View>
      </ScrollView>
      {visitBanner.bottom}
    </ZidiruStyledScreen>
  );
}

/**
 * The button shows the current language by its label, and a press passes through the warning for
 * guests before anything is chosen.
 */
function ProfileLanguagePicker({ locale }: { locale: string }) {
  const isPhonesChoice = useLaunchdarklyBoolean('enable-phone-settings-language', false);
  // The flag decides whether the language is picked in the app or in the phone's settings. It is
  // read at render, so the press follows the value the row was drawn with.
  const chooseLanguage = () => {
    if (!isPhonesChoice) return NavService.navigate(Routes.PickerScreen, { pickerName: PickerType.LANGUAGE_PICKER });
    handlePhoneSettingsPressed();
    // On Android the tab is also left once the phone's settings were asked for; on other systems
    // it stays where it was.
    if (device.os === 'android') NavService.back();
  };
  // The choice is handed over and not called, because a guest may still turn back at the warning.
  // The press is tracked before that, so it counts in either case.
  const showPicker = () => {
    trackPress(ButtonPressTargets.LANGUAGE_PICKER);
    warnGuestOfRestart(chooseLanguage);
  };
  return (
    <ActionRow
      title={content().getString('profile.locale')}
      Icon={WorldIcon}
      buttonTitle={content().getString(getLocaleLabel(locale))}
      buttonTestId="screen.profile.tab.ProfileLanguagePicker"
      isWhole
      onButtonPress={showPicker}
    />
  );
}

/** The account holder's record and, where children can be added to it, the family's. */
function HealthRecord() {
  // The family's row needs two flags: the tab's own, without which this section is not drawn at
  // all, and this one. With only the first on, the account holder's row stands alone.
  const hasFamily = useLaunchdarklyBoolean('profile-manage-health-profile-add-children', false);
  // Tracked here since the row leads straight to a route; the history below has its own flow,
  // which lets one run finish before another starts.
  const openOwnProfile = () => {
    trackPress(ButtonPressTargets.HEALTH_PROFILE);
    NavService.navigate(Routes.MeSection);
  };
  return (
    <Section title={content().getString('tab.profile.health_record')}>
      <ProfileRow
        title={content().getString('tab.profile.manage_health_profiles')}
        IconComponent={MeProfileIcon}
        testId="profileTab.healthRecord.touchable"
        onPress={openOwnProfile}
      />
      {hasFamily && (
        <ProfileRow
          title={content().getString('tab.profile.medical_history')}
          IconComponent={MedicalHistoryIcon}
          testId="profileTab.medicalHistory.touchable"
          onPress={() => void openMedicalHistory()}
        />
      )}
    </Section>
  );
}

/**
 * Both rows stand unless a flag turns them off, the opposite of the health record. With both off
 * the whole section goes, so that no heading is left over an empty space.
 */
function Support() {
  // The edition picks the icons of both rows, which come from functions and not from fixed
  // components.
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  // Both flags are read before the early return, as React needs the same hooks to run in each
  // render.
  const hasFaq = useLaunchdarklyBoolean('enable-profile-support-faq', true);
  const hasContact = useLaunchdarklyBoolean('enable-profile-support-contact-support', true);
  if (!hasFaq && !hasContact) return null;
  return (
    <Section title={content().getString('tab.profile.support')}>
      {hasFaq && (
        <ProfileRow
          title={content().getString('tab.profile.faq')}
          IconComponent={FAQIcon(edition)}
          testId="tab.profile.faq_line"
          onPress={openFaq}
        />
      )}
      {hasContact && (
        <ProfileRow
          title={content().getString('tab.profile.contact_support')}
          IconComponent={ContactSupportIcon(edition)}
          testId="tab.profile.contact_support_line"
          onPress={() => void contactSupport()}
        />
      )}
    </Section>
  );
}

/**
 * The page keeps its parts apart with gap and not with margins of their own, so a part that
 * renders null leaves no hole behind.
 */
const styles = StyleSheet.create({
  page: {
    gap: Spacing.betweenSections,
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.inCard,
    paddingBottom: Spacing.underHeader,
  },
  foot: { gap: Spacing.inCard },
});
