import { StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { ChatProps } from '#/common-components/src/health-chat/chat-route-params';
import { getStartHealthDialogOnPress } from '#/common-components/src/health-chat/get-start-health-dialog-on-press';
import { Container } from '#/services/src/container';
import { ButtonCtaText } from '#/services/src/enumerations/button-cta-text';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

export const TOUCHABLE_CONTAINER_TEST_ID = 'home_tab.search.touchableContainer';

const PRESS = {
  target: ButtonPressTargets.SEARCH_BAR,
  payload: { context: contextTypes.HOME_TAB, ctaText: ButtonCtaText.CHECK_YOUR_SYMPTOMS },
};

type Coverage = Pick<ChatProps, 'payerAlias' | 'hasUCOnlyFlag'>;

/** Opens the symptom search, narrowed to what the member's insurance covers. It lies over the notifier's foot. */
export function ZidiruSearch(coverage: Coverage) {
  const borderColor = colorFromTheme(useTheme(), Color.Neutral_90);
  return <SearchBar coverage={coverage} ink={Color.Neutral_40} look={{ borderColor }} />;
}

/** The bar in its older look, which opens the whole search. */
export function Search() {
  return <SearchBar ink={Color.GeneralPlaceholder} look={styles.older} />;
}

function SearchBar({ coverage, ink, look }: { coverage?: Coverage; ink: ColorName; look: ViewStyle }) {
  const theme = useTheme();
  const placeholder = Container.getInstance(Ids.Content).getString('tab.chat.search.placeholder');
  const ground = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    boxShadow: `0 2px 8px ${colorFromTheme(theme, Color.IrrItemShadow, 0.12)}`,
  };
  return (
    <Touchable
      testID={TOUCHABLE_CONTAINER_TEST_ID}
      accessibilityRole="button"
      accessibilityLabel={placeholder}
      accessibilityHint={Container.getInstance(Ids.Content).getString('home.search.hint')}
      activeOpacity={0.9}
      style={[styles.bar, ground, look]}
      onPress={() => getStartHealthDialogOnPress(PRESS, coverage)}
    >
      <Icon name="magnifyingGlass" size={23} color={ink} />
      <Text typo={Typography.WebBody} color={ink} numberOfLines={2} style={styles.placeholder}>
        {placeholder}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 64,
    marginTop: -40,
    marginBottom: 10,
    marginHorizontal: Spacing.margin,
    padding: 15,
    borderWidth: 1,
    borderRadius: 6,
    zIndex: 1,
  },
  older: { margin: 10, marginTop: -30, borderWidth: 0, borderRadius: 10 },
  placeholder: { flex: 1 },
});
