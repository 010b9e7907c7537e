/*
 * Combines a list of buttons, which open screens and alerts, with shared controls drawn in place.
 * The buttons come from a table of labels and functions, so a new sample needs only a new entry.
 * The controls below react through two local flags, and callbacks without a purpose here do
 * nothing. Navigation goes through NavService, so the component needs no navigation props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { SelectButton } from '#/common-components/src/buttons/select-button';
import { Maintenance } from '#/common-components/src/maintenance/maintenance';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { handleDisclaimer } from '#/common-components/src/tos/handle-disclaimer';
import { IntakeHeaderV2 } from '#/common-components/src/tos/intake-header-v2';
import { openAssessmentTOS } from '#/common-components/src/tos/open-assessment-tos';
import { OptInSmsNotification } from '#/common-components/src/tos/opt-in-sms-notification';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { configuration } from '#/utils/src/configuration/configuration';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { PinCodeInput } from '#/zelkui/src/pin-code-input/pin-code-input';
import { RetryButtons } from '#/zelkui/src/retry-buttons/retry-buttons';
import type { Section } from '../section';

/**
 * Stands in where a control requires a callback but the sample has nothing to do.
 */
const ignore = () => {};
/**
 * Used once as a short disclaimer, and twenty times over, joined by blank lines, as terms long
 * enough to scroll.
 */
const terms = 'We keep what you tell us **private**. You can ask us to delete it at any time.';

/**
 * Both consent samples start from this object, so a change here shows in the two of them.
 */
const consent = {
  title: 'Consent for care',
  subtitle: 'To receive care, please agree to the following:',
  excludeAgreements: false,
  // Calls back() only when the consent screen reports that it is done; without the arrow it would
  // run while the module loads.
  onDone: () => NavService.back(),
  options: [
    { key: 'telehealth', text: 'I agree to be treated **by video and by message**.' },
    { key: 'privacyPolicy', text: 'Privacy policy', link: 'https://app.zelk.invalid/privacy' },
  ],
};

/**
 * The labels serve as button texts and as React keys. The values are functions, so nothing
 * navigates and no address is read from the configuration until a press. openAssessmentTOS is
 * entered as it is, while the others are wrapped because they pass arguments.
 */
const samples: Record<string, () => void> = {
  'Web page': () =>
    NavService.navigate(Routes.WebviewCard, {
      uri: `${configuration.get('ACCOUNT_UI_SERVICE_URL')}/redurivore/login`,
      invert: true,
    }),
  'Document to share': () =>
    NavService.navigate(Routes.WebviewCard, {
      uri: `${configuration.get('ZELK_DOCUMENT_VIEWER_URL')}`,
      showShareButton: true,
      showShareButtonTitle: 'Lab results',
    }),
  // Opens without forceSubmit; the next entry adds it to a copy, which leaves the shared object
  // unchanged for this one.
  Consent: () => NavService.navigate(Routes.QuestionConsent, consent),
  'Consent that must be given': () => NavService.navigate(Routes.QuestionConsent, { ...consent, forceSubmit: true }),
  Disclaimer: () => NavService.navigate(Routes.QuestionDisclaimer, { title: 'Before you go on', body: terms }),
  'Why we ask': () => NavService.navigate(Routes.PlexaDisclaimer),
  'Terms with one button': () =>
    handleDisclaimer({ name: 'sample', submitTitle: 'Accept', body: Array(20).fill(terms).join('\n\n') }),
  'Terms of an assessment': openAssessmentTOS,
  'Forced update': () => NavService.navigate(Routes.UpdateZelk),
  'Alert with a choice': () => alertTryAgain('The photo was not sent', 'Check your connection and try again.'),
};

/**
 * CommonScreens is hoisted, so it can be used here above its declaration.
 */
export const commonScreens: Section = { title: 'Screens and controls that features share', Content: CommonScreens };

function CommonScreens() {
  // One flag for the opt-in box and both pairs of answers. At first "A few times a week" is
  // selected in each pair; pressing the longer answer moves the selection there, and pressing it
  // again moves it back.
  const [isChosen, setChosen] = useState(true);
  // Filling in all six digits marks the code as wrong, whatever it is, so that the message can be
  // seen. Changing the text takes the mark away.
  const [isInvalid, setInvalid] = useState(false);
  // The retry buttons are drawn with timeouts of 12 and 0, and their submit callback resolves to
  // success without sending anything. The pairs of answers are drawn once for single and once for
  // multiple choice, keyed by the flag as a string.
  return (
    <>
      {Object.entries(samples).map(([name, open]) => (
        <Button key={name} type={ButtonType.Label} onPress={open}>
          {name}
        </Button>
      ))}
      <View style={styles.phone}>
        <Maintenance />
      </View>
      <IntakeHeaderV2 showBack visitReason="Sore throat" onClosePress={ignore} />
      <FormField label="Phone number">
        {({ color, width }) => (
          <PhoneInputWrapper
            enableFormatting
            TextComponent={DecoratedTextInput}
            textProps={{ decorColor: color, decorWidth: width }}
            flagStyle={styles.flag}
          />
        )}
      </FormField>
      <PinCodeInput
        numOfDigits={6}
        onFulfill={() => setInvalid(true)}
        onChangeText={() => setInvalid(false)}
        invalidCode={isInvalid}
        invalidCodeDisplayText="That code did not match."
      />
      {[12, 0].map((timeout) => (
        <RetryButtons
          key={timeout}
          timeout={timeout}
          phone="+1 617 555 0111"
          mode="signin"
          onSubmitPhoneCallback={async () => ({ isSuccess: true, payload: undefined })}
          handleResponse={ignore}
          showActivity={ignore}
          hideActivity={ignore}
        />
      ))}
      <OptInSmsNotification selected={isChosen} onPress={() => setChosen(!isChosen)} />
      {[false, true].map((multiSelect) => (
        <View key={String(multiSelect)}>
          <SelectButton multiSelect={multiSelect} title="A few times a week" selected={isChosen} onPress={ignore} />
          <SelectButton
            multiSelect={multiSelect}
            title="Only when I climb stairs, carry something heavy or walk fast"
            selected={!isChosen}
            onPress={() => setChosen(!isChosen)}
          />
        </View>
      ))}
      <ContinueButton title="Continue" onPress={ignore} />
      <ContinueButton title="Continue" onPress={ignore} disabled />
      <ContinueButton title="Skip" onPress={ignore} invert />
    </>
  );
}

/**
 * The flag's radius of 12.5 is half its side of 25, which makes it a circle. The maintenance page
 * gets a fixed height of 600, and anything beyond that is cut off.
 */
const styles = StyleSheet.create({
  phone: { height: 600, overflow: 'hidden' },
  flag: { width: 25, height: 25, borderRadius: 12.5 },
});
