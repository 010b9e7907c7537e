import { type RefObject, useEffect, useRef, useState } from 'react';
import { type TextInput as PlatformTextInput, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { isPartner, type PartnerType } from '#/wire/src/editions';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { type InputProps, TextInput } from '#/zelkui/src/text-input/text-input';
import { SearchIconVI } from '#/zelkui/src/vector-icons/search-icon-vi';
import { View } from '#/zelkui/src/view/view';
import { ClearButton } from './clear-button';

export interface SearchbarProps extends Omit<InputProps, 'ref' | 'value' | 'onChangeText'> {
  /** Without one the bar neither focuses nor blurs its input. */
  ref?: RefObject<PlatformTextInput | null>;
  /** Shows the clear and cancel buttons. Turning it off clears the text. */
  searching?: boolean;
  partnerType?: PartnerType;
  hideCancelButton?: boolean;
  /** Read once, when the bar appears. */
  defaultSearchValue?: string;
  autofocus?: boolean;
  preventBlurOnClear?: boolean;
  /** Typing adds a key stack, which is always empty. */
  onUpdateQuery?: (text: string, extra?: { keyStack: unknown[] }) => void;
  onCancelSearch?: () => void;
  analyticsExtra?: AnalyticsProperties;
}

/** The field of the search screens. It keeps the text itself and tells its owner of every change. */
export function Searchbar({
  ref,
  searching = false,
  partnerType,
  hideCancelButton,
  defaultSearchValue,
  autofocus,
  preventBlurOnClear,
  onUpdateQuery,
  onCancelSearch,
  analyticsExtra,
  ...input
}: SearchbarProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const [text, setText] = useState(defaultSearchValue ?? '');

  const type = (typed: string) => {
    setText(typed);
    onUpdateQuery?.(typed, { keyStack: [] });
  };
  const clear = () => {
    setText('');
    onUpdateQuery?.('');
  };

  const cancel = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CANCEL_SEARCH, { ...analyticsExtra });
    clear();
    onCancelSearch?.();
    ref?.current?.blur();
  };

  const start = useEvent(() => {
    if (defaultSearchValue) onUpdateQuery?.(defaultSearchValue);
    return autofocus ? setTimeout(() => ref?.current?.focus(), 0) : undefined;
  });
  useEffect(() => {
    const focusing = start();
    return () => clearTimeout(focusing);
  }, []);

  const wasSearching = useRef(searching);
  const stop = useEvent(() => {
    clear();
    if (!preventBlurOnClear) ref?.current?.blur();
  });
  useEffect(() => {
    if (wasSearching.current && !searching) stop();
    wasSearching.current = searching;
  }, [searching]);

  return (
    <View style={styles.bar}>
      <View backgroundColor={Color.BackgroundNotChat} style={styles.field}>
        <SearchIconVI
          size={20}
          fill={colorFromTheme(theme, Color.SearchSvgFill) ?? colorFromTheme(theme, Color.TextSecondary)}
        />
        <TextInput
          ref={ref}
          testID="search_text_input"
          accessibilityRole="search"
          role="searchbox"
          accessibilityLabel={input.placeholder || content.getString('common.search', 'Search')}
          autoCapitalize="none"
          placeholderColor={Color.SearchPlaceholder}
          value={text}
          onChangeText={type}
          {...input}
          style={[styles.input, input.style]}
        />
        {searching && <ClearButton accessibilityLabel={content.getString('common.clear')} onPress={clear} />}
      </View>
      {searching && !hideCancelButton && (
        <Button
          type={ButtonType.Inline}
          invert
          testID="cancel_search"
          title={content.getString('common.cancel', 'cancel')}
          colorOverride={isPartner(partnerType) ? Color.TextGeneral : Color.TextOverChat}
          style={styles.cancel}
          onPress={cancel}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingStart: 14, borderRadius: 22 },
  input: { flex: 1, minWidth: 0, minHeight: 44, paddingHorizontal: Spacing.inGroup },
  cancel: { minHeight: 44 },
});
