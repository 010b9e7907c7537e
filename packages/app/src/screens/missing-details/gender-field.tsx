/*
 * Offers the genders as a labelled group of radio buttons. The selection belongs to the parent: a
 * press only reports the gender, and the button looks selected once the new value comes back as a
 * prop.
 */
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Gender } from '#/wire/src/users';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkRadioButton } from '#/zelkui/src/zelk-radio-button/zelk-radio-button';

interface GenderFieldProps {
  value?: Gender;
  onChange: (gender: Gender) => void;
}

export function GenderField({ value, onChange }: GenderFieldProps) {
  const content = Container.getInstance(Ids.Content);
  const label = content.getString('common.gender', 'Gender');
  // Each pair holds the value to save and the text to show. The comparison and onChange use the
  // first, so a translated label never ends up in the account.
  const options: [Gender, string][] = [
    ['female', content.getString('profile.Tfemale', 'Female')],
    ['male', content.getString('profile.Tmale', 'Male')],
  ];
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label}>
      <Text typo={Typography.SystemLabel}>{label}</Text>
      <View style={styles.options}>
        {options.map(([gender, name], index) => (
          <ZelkRadioButton
            key={gender}
            index={index}
            value={name}
            isSelected={gender === value}
            onPress={() => onChange(gender)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ options: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 10 } });
