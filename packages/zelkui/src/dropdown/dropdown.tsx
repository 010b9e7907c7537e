import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '../color';
import { Icon } from '../icon/icon';
import { colorFromTheme } from '../style/color-from-theme';
import { controlBorder } from '../style/control-border';
import { Text } from '../text/text';
import { TextInput } from '../text-input/text-input';
import { Touchable } from '../touchable/touchable';
import { DropdownList } from './dropdown-list';
import { type DropdownOption, matchingOptions } from './matching-options';

interface DropdownProps {
  options: DropdownOption[];
  /** The chosen option's text, as the caller keeps it. */
  value?: string;
  onOptionSelect?: (option: DropdownOption) => void;
  /** Options are found by typing. */
  searchable?: boolean;
  /** The search also looks at the options' values. */
  searchOptionValue?: boolean;
  placeholder?: string;
  /** Stands before the text that nothing matches. */
  noResultsText?: string;
  onHandleChangeText?: (text: string) => void;
  accessibilityLabel?: string;
  containerStyles?: StyleProp<ViewStyle>;
}

export function Dropdown({
  options,
  value = '',
  onOptionSelect,
  searchable = false,
  searchOptionValue = false,
  placeholder,
  noResultsText = '',
  onHandleChangeText,
  accessibilityLabel,
  containerStyles,
}: DropdownProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const [isOpen, setOpen] = useState(false);
  const [picked, setPicked] = useState('');
  const [searched, setSearched] = useState(value);
  const [given, setGiven] = useState(value);
  if (value !== given) {
    setGiven(value);
    setSearched(value);
  }

  const search = (text: string) => {
    setOpen(true);
    setSearched(text);
    onHandleChangeText?.(text);
  };
  const pick = (option: DropdownOption) => {
    setPicked(option.display);
    setSearched(option.display);
    setOpen(false);
    onOptionSelect?.(option);
  };
  const toggle = () => setOpen(!isOpen);
  const ground = { backgroundColor: colorFromTheme(theme, Color.TextOverChat) };

  return (
    <View style={[styles.box, ground, { borderColor: controlBorder(theme) }, containerStyles]}>
      {/* In a browser a press into the field reaches the header too, which would close what the field opens. */}
      <Touchable accessible={false} activeOpacity={1} style={styles.header} onPress={searchable ? undefined : toggle}>
        {searchable ? (
          <TextInput
            value={searched}
            placeholder={placeholder || 'Search...'}
            accessibilityLabel={accessibilityLabel}
            spellCheck={false}
            style={styles.field}
            onFocus={() => setOpen(true)}
            // It may have the focus still from before a pick.
            onPressIn={() => setOpen(true)}
            onChangeText={search}
          />
        ) : (
          <Text numberOfLines={1} style={styles.choice}>
            {picked || value || content.getString('plexa.emergency_contact.select', 'Select...')}
          </Text>
        )}
        {searchable && searched !== '' && (
          <Touchable
            hitSlop={15}
            accessibilityRole="button"
            accessibilityLabel={content.getString('common.clear', 'Clear')}
            onPress={() => search('')}
          >
            <Icon name="closeX" size={15} color={Color.GeneralAction} />
          </Touchable>
        )}
        <Touchable
          hitSlop={15}
          accessibilityRole="button"
          accessibilityLabel={
            isOpen
              ? content.getString('common.close.dropdown', 'Close dropdown')
              : content.getString('common.open.dropdown', 'Open dropdown')
          }
          style={styles.triangleArea}
          onPress={toggle}
        >
          <View
            style={[
              styles.triangle,
              { borderTopColor: colorFromTheme(theme, Color.TextGeneral) },
              isOpen && { transform: [{ rotate: '180deg' }] },
            ]}
          />
        </Touchable>
      </Touchable>
      {isOpen && (
        <DropdownList
          options={searchable ? matchingOptions(options, searched, searchOptionValue) : options}
          noResults={`${noResultsText} "${searched}"`}
          onPick={pick}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: 8, borderWidth: 1, zIndex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12, gap: 12 },
  field: { flex: 1, minWidth: 0, fontSize: 14, lineHeight: 18, minHeight: 0, paddingVertical: 0, marginVertical: 12 },
  choice: { flex: 1, fontSize: 14 },
  triangleArea: { paddingVertical: 12 },
  triangle: {
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderTopWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
