/*
 * Shows the kit's text inputs in their different states, such as error, success, multiline,
 * password and phone. Some samples are controlled by one piece of React state, while others start
 * from a default value and keep their own text.
 */
import { useState } from 'react';
import { Color } from '#/zelkui/src/color';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Icon } from '#/zelkui/src/icon/icon';
import { PhoneInput } from '#/zelkui/src/phone-input/phone-input';
import { ZelkTextInput } from '#/zelkui/src/zelk-text-input/zelk-text-input';
import type { Section } from '../section';

export const inputs: Section = { title: 'Inputs', Content: Inputs };

/**
 * A function declaration is hoisted, which lets the section object above refer to it before this
 * point.
 */
function Inputs() {
  // The "First name*" field and the bottom-sheet input share this value, so typing in one also
  // shows in the other.
  const [text, setText] = useState('');
  // The phone field takes a function as its child: the colour and width it receives are passed on
  // as `decorColor` and `decorWidth`, which ties the inner input's decoration to the field around
  // it.
  return (
    <>
      <FormField label="First name*" placeholder="As on your ID" value={text} onChangeText={setText} />
      <FormField label="Email" defaultValue="dana@" status="error" statusText="This is no email address." />
      <FormField label="Birthday" defaultValue="02/03/1990" status="success" />
      <FormField label="State" placeholder="Select..." status="blank" decorColor={Color.Gray40} shouldOutlineInput />
      <FormField label="Phone">
        {({ color, width }) => (
          <PhoneInput
            country={{ callingCode: '+1', cca2: 'US' }}
            initValue="+12025550123"
            enableFormatting
            TextComponent={DecoratedTextInput}
            textProps={{ accessibilityLabel: 'Phone number', decorColor: color, decorWidth: width }}
          />
        )}
      </FormField>
      <FormField label="Notes" multiline placeholder="What else should we know?" />
      <FormField label="Password" secureTextEntry defaultValue="secret" lineActionText="Show" lineAction={() => {}} />
      <ZelkTextInput
        title="Weight"
        description="In pounds"
        placeholder="150"
        icon={<Icon name="pencil" />}
        hasError
        errorMessage="Enter a number."
      />
      <ZelkTextInput
        isBottomSheetTextInput
        multiline
        placeholder="Write to your care team"
        value={text}
        onChangeText={setText}
      />
    </>
  );
}
