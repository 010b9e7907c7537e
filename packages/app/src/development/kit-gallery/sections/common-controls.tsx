/*
 * Shows shared form controls, buttons and full-page states one below the other, with harmless
 * sample data. Two flags in the component drive the interactive ones, and the remaining callbacks
 * do nothing. The retry buttons get a callback that reports success at once, so no request is made
 * from here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { SelectButton } from '#/common-components/src/buttons/select-button';
import { Maintenance } from '#/common-components/src/maintenance/maintenance';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { IntakeHeaderV2 } from '#/common-components/src/tos/intake-header-v2';
import { OptInSmsNotification } from '#/common-components/src/tos/opt-in-sms-notification';
import { LoadFailure } from '#/common-components/src/web-view/load-failure';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { PinCodeInput } from '#/zelkui/src/pin-code-input/pin-code-input';
import { RetryButtons } from '#/zelkui/src/retry-buttons/retry-buttons';
import type { Section } from '../section';

/**
 * Fills required callbacks whose effect does not matter here.
 */
const ignore = () => {};

export const commonControls: Section = { title: 'Controls that features share', Content: CommonControls };

function CommonControls() {
  // Shared by the opt-in box and both pairs of answers, so they change together. In a pair the
  // first answer is selected while this is true and the second while it is false; pressing the
  // first does nothing, and the second toggles.
  const [isChosen, setChosen] = useState(true);
  // A complete code of six digits is always refused, to bring up the error, and a change of text
  // clears it. The error shows only if onFulfill comes after onChangeText for the last digit.
  const [isInvalid, setInvalid] = useState(false);
  // The timeouts 12 and 0 show the retry buttons in two states and double as keys. The multiSelect
  // flag is turned into a string because a boolean is not a valid key type.
  return (
    <>
      <FormField label="Phone number">
        {({ color, width }) => (
          <PhoneInputWrapper
            enableFormatting
            TextComponent={DecoratedTextInput}
            textProps={{ accessibilityLabel: 'Phone number', decorColor: color, decorWidth: width }}
          />
        )}
      </FormField>
      <PinCodeInput
        numOfDigits={6}
        accessibilityLabel="Code"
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
        <View key={String(multiSelect)} style={styles.answers}>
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
      <Button type={ButtonType.Label} onPress={() => alertTryAgain('The photo was not sent', 'Try again?')}>
        Alert with a choice
      </Button>
      <IntakeHeaderV2 showBack visitReason="Sore throat" onClosePress={ignore} />
      <View style={styles.page}>
        <LoadFailure onRetry={ignore} />
      </View>
      <View style={styles.screen}>
        <Maintenance />
      </View>
    </>
  );
}

/**
 * The page-sized components get a fixed height, since inside a scroll view they have no screen
 * height to fill. What exceeds 600 in the second is cut off.
 */
const styles = StyleSheet.create({
  answers: { gap: 8 },
  page: { height: 400 },
  screen: { height: 600, overflow: 'hidden' },
});
