/*
 * A small button shows the label of the locale in the store. A press reports itself to analytics
 * and opens the picker screen for languages. The row follows the store, so it changes its label as
 * soon as the locale there does.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { PickerType } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { locale as localeOf } from '../../store/user/user-selectors';
import { getLocaleLabel, getSupportedLocales } from '../../utils/locale/app-language';

/** Names the app's language, and leads to the others. */
export function LanguageRow({ style }: { style: StyleProp<ViewStyle> }) {
  const theme = useTheme();
  const locale = useSelector(localeOf);
  // With a single language there is nothing to choose, so the row is left out. This return has to
  // stay below the hooks, which React needs in the same number at each render.
  if (getSupportedLocales().length < 2) return null;
  return (
    <Touchable
      testID="language.button"
      accessibilityLabel={Container.getInstance(Ids.Content).getString('language.picker')}
      accessibilityRole="spinbutton"
      hitSlop={8}
      onPress={openLanguagePicker}
      style={[styles.row, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }, style]}
    >
      <Icon name="worldWelcome" size={18} />
      <Text typo={Typography.WebLabelMedium}>
        {Container.getInstance(Ids.Content).getString(getLocaleLabel(locale))}
      </Text>
    </Touchable>
  );
}

function openLanguagePicker(): void {
  // Not awaited, so the picker opens without waiting for analytics.
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.LANGUAGE_PICKER);
  NavService.navigate(Routes.PickerScreen, { pickerName: PickerType.LANGUAGE_PICKER });
}

/**
 * The radius is half the minimum height, which makes the ends round. With the hitSlop of 8 on
 * either side, the row takes touches over a height of at least 52.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
  },
});
