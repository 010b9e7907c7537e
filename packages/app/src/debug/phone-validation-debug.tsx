/*
 * Keeps the phone field's latest verdict apart from whether the tester has asked to see it. Typing
 * updates the verdict silently, and the footer button reveals it. The field's error state and the
 * alert text are both worked out from these two flags.
 */
import { useState } from 'react';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { Color } from '#/zelkui/src/color';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { DebugFrame } from './debug-frame';

/** Shows whether the sign-up's phone field takes a number. */
export function PhoneValidationDebug() {
  // False until the field reports otherwise, so pressing the button before any report gives "phone
  // is invalid!".
  const [isValid, setValid] = useState(false);
  const [isTested, setTested] = useState(false);

  return (
    <DebugFrame
      title="Test Phone Validation"
      footer={
        <ScreenFooter>
          <ZelkButton title="Test if valid" onPress={() => setTested(true)} />
        </ScreenFooter>
      }
    >
      <FormField status={isTested && !isValid ? 'error' : undefined}>
        {({ color, width }) => (
          <PhoneInputWrapper
            enableFormatting
            TextComponent={DecoratedTextInput}
            textProps={{ autoFocus: true, accessibilityLabel: 'Phone number', decorColor: color, decorWidth: width }}
            onValueChange={(_number, _dialCode, isValidNow) => {
              setValid(isValidNow);
              // A shown verdict belongs to the number that was tested, so a change hides it until
              // the next press. Without this the message would flip while digits are typed.
              setTested(false);
            }}
          />
        )}
      </FormField>
      {isTested && (
        <Text role="alert" typo={Typography.SystemBold} color={isValid ? Color.TextGeneral : Color.VensaTextError}>
          {isValid ? 'phone is valid!' : 'phone is invalid!'}
        </Text>
      )}
    </DebugFrame>
  );
}
