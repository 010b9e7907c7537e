/*
 * Shows the controls for choosing among options, dates and amounts, with sample data at the top
 * and live state in one component. Most of the controls report back into that state, so they can
 * be tried out by hand. The wheel picker appears twice, on the page and inside a popup.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/zelkui/src/button/button';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { Dropdown } from '#/zelkui/src/dropdown/dropdown';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { InputPopup } from '#/zelkui/src/input-popup/input-popup';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import { ZelkDateTimePicker } from '#/zelkui/src/zelk-date-time-picker/zelk-date-time-picker';
import { ZelkRadioButton } from '#/zelkui/src/zelk-radio-button/zelk-radio-button';
import type { Section } from '../section';

/**
 * What is displayed and what is the value differ on purpose of display: "es" shows Español and has
 * the value Spanish.
 */
const languages = [
  { id: 'en', display: 'English', value: 'en' },
  { id: 'es', display: 'Español', value: 'Spanish' },
  { id: 'he', display: 'עברית', value: 'Hebrew' },
];
/**
 * Runs from 1 to 30, as the index starts at 0; the value is a number and its label the same number
 * as text.
 */
const amounts = Array.from({ length: 30 }, (_, index) => ({ value: index + 1, label: String(index + 1) }));
const units = ['Days', 'Weeks', 'Months'].map((label) => ({ value: label, label }));
const statuses = ['Employed', 'Self-employed', 'Retired'].map((label) => ({ label, value: label }));

const titles = {
  consent: 'I agree that my clinician sees my answers before the visit',
  area: 'The entire area',
  disabled: 'Not offered here',
};

const Choices = () => {
  // Drives two check boxes, the second with the opposite value, so exactly one of them is ticked
  // and pressing either swaps them.
  const [isAgreed, setAgreed] = useState(true);
  const [chosen, setChosen] = useState('Rash');
  // Holds the whole option object, not just its value, and starts undefined so that nothing is
  // chosen at first.
  const [status, setStatus] = useState<(typeof statuses)[number]>();
  // Months count from 0, so this is 5 March 2024 in local time.
  const [date, setDate] = useState(new Date(2024, 2, 5));
  const [isEditing, setEditing] = useState(false);
  // One element placed in two spots gives two separate instances, so state kept inside one does
  // not reach the other. Both lose their button while the popup is open.
  const wheel = <WheelPicker firstWheelData={amounts} secondWheelData={units} renderButton={!isEditing} />;
  return (
    <View style={styles.column}>
      <CheckBoxButton longText square isSelected={isAgreed} onPress={() => setAgreed(!isAgreed)}>
        {titles.consent}
      </CheckBoxButton>
      <CheckBoxButton isSelected={!isAgreed} onPress={() => setAgreed(!isAgreed)}>
        {titles.area}
      </CheckBoxButton>
      <CheckBoxButton isDisabled>{titles.disabled}</CheckBoxButton>
      <View style={styles.row}>
        {['Rash', 'Fever'].map((value, index) => (
          <ZelkRadioButton key={value} value={value} index={index} isSelected={value === chosen} onPress={setChosen} />
        ))}
      </View>
      <Dropdown options={languages} />
      <Dropdown options={languages} searchable searchOptionValue noResultsText="No language matches" />
      <DropdownV2 data={statuses} labelField="label" valueField="value" value={status} onChange={setStatus} />
      <ZelkDateTimePicker showPicker accessibilityLabel="First day" date={date} onChange={setDate} />
      {wheel}
      <Button onPress={() => setEditing(true)}>Edit an answer</Button>
      <InputPopup
        isVisible={isEditing}
        title="How long have you had it?"
        subtitle="Your best guess is enough"
        onCancel={() => setEditing(false)}
        onDone={() => setEditing(false)}
      >
        {wheel}
      </InputPopup>
    </View>
  );
};

/**
 * Has to stay below Choices: a const arrow function cannot be read before its own line has run.
 */
export const choices: Section = { title: 'Choices', Content: Choices };

const styles = StyleSheet.create({
  column: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
});
