import { useContext, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type IDropdownRef, Dropdown as PlatformDropdown } from 'react-native-element-dropdown';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { findByText } from '#/utils/src/text/search';
import { Color } from '../color';
import { FieldLook } from '../form-field/field-look';
import { requiredMark } from '../form-field/field-status';
import { colorFromTheme } from '../style/color-from-theme';
import { controlBorder } from '../style/control-border';
import { fontForReader } from '../style/font-for-reader';
import { rawTypoFromTheme } from '../style/raw-typo-from-theme';
import { textAlign } from '../text/text-align';
import { DOUBLE_TAP } from '../touchable/second-taps';
import { Typography } from '../typography';

interface DropdownV2Props<Item> {
  data: Item[];
  /** The field of an item that is shown. */
  labelField: keyof Item;
  /** The field that tells items apart. */
  valueField: keyof Item;
  value?: Item;
  onChange: (item: Item) => void;
  placeholder?: string;
  search?: boolean;
  searchPlaceholder?: string;
  minHeight?: number;
  maxHeight?: number;
  /** A screen reader says so. */
  required?: boolean;
  /** What is chosen here; a screen reader says it before the choice. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

const text = (key: TextKey, fallback: string) => Container.getInstance(Ids.Content).getString(key, fallback);

/** Browsers take the label of a control without a role only where some text stands in it. */
const INVISIBLE = '\u200B';

/** A choice from a fixed list. */
export function DropdownV2<Item>({
  placeholder = text('dropdown.placeholder', 'Select item'),
  search = false,
  searchPlaceholder = text('dropdown.search', 'Search...'),
  minHeight = 50,
  maxHeight = 300,
  required = false,
  accessibilityLabel,
  style,
  ...rest
}: DropdownV2Props<Item>) {
  const theme = useTheme();
  const { statusColor } = useContext(FieldLook);
  const font = fontForReader({
    ...rawTypoFromTheme(theme, Typography.SystemRegular).raw,
    color: colorFromTheme(theme, Color.TextGeneral),
    textAlign: textAlign(),
  });
  const box = {
    minHeight,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colorFromTheme(theme, statusColor) ?? controlBorder(theme),
    backgroundColor: colorFromTheme(theme, Color.TextOverChat),
  };
  const list = useRef<IDropdownRef>(null);
  const openedAt = useRef(0);
  const shown = rest.value ? String(rest.value[rest.labelField]) : placeholder;
  return (
    <PlatformDropdown
      {...rest}
      ref={list}
      onChange={(item) => {
        openedAt.current = 0;
        rest.onChange(item);
      }}
      onFocus={() => {
        openedAt.current = Date.now();
      }}
      // The second half of a double tap falls on the open list's background, which would close it.
      onBlur={() => {
        if (Date.now() - openedAt.current < DOUBLE_TAP) list.current?.open();
      }}
      placeholder={placeholder || INVISIBLE}
      search={search}
      searchQuery={createSearch(rest.data.map((item) => String(item[rest.labelField])))}
      searchPlaceholder={searchPlaceholder}
      minHeight={minHeight}
      maxHeight={maxHeight}
      // Without a label neither the control nor its rows are there for a screen reader.
      accessibilityLabel={[accessibilityLabel, required && requiredMark(), shown].filter(Boolean).join(', ')}
      style={[box, style]}
      placeholderStyle={[font, { color: colorFromTheme(theme, Color.GeneralPlaceholder) }]}
      selectedTextStyle={font}
      itemTextStyle={font}
      inputSearchStyle={font}
      activeColor={colorFromTheme(theme, Color.BackgroundLight)}
    />
  );
}

/** The library asks for each label by itself whether the typed text means it. */
function createSearch(labels: string[]): (typed: string, label: string) => boolean {
  let searched: string | undefined;
  let found: string[] = [];
  return (typed, label) => {
    if (typed !== searched) found = findByText(labels, typed, (text) => text);
    searched = typed;
    return found.includes(label);
  };
}
