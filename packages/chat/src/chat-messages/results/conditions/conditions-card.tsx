/*
 * Lists the conditions of a report in two groups, split by `isAlpha`. Ranked ones become separate
 * cards, and the alpha ones follow under a heading on one shared surface. The first render is kept
 * small and a later one completes the list, so the report can appear before all its rows are
 * built.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFirstRender } from '#/decorators/src/use-is-first-render';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { LOGO_NAME, PoweredByReduRivore } from '../powered-by';
import type { CardOf, ConditionItem } from '../result-card';
import { useRaisedCard } from '../style';
import { AlphaResultItem } from './alpha-result-item';
import { ResultItem } from './result-item';

/** This many rows fill a phone's screen. */
const ROWS_IN_VIEW = 8;

export interface ConditionsCardProps {
  card: CardOf<'CONDITIONS_CARD'>;
  contentContext?: ContentContext;
  /**
   * Keep this function the same between renders: it goes down to every `ResultItem`, and a new one
   * each time would defeat the `memo` both here and there.
   */
  onPress?: (item: ConditionItem) => void;
  /** In place of the card's own. */
  alphaConditionsTitle?: string;
}

/** The likely conditions by rank, and after them those that are listed without a likelihood. */
export const ConditionsCard = memo(function ConditionsCard(props: ConditionsCardProps) {
  const { card, alphaConditionsTitle, contentContext, onPress } = props;
  const raised = useRaisedCard();
  // With twelve ranked and three alpha conditions, the first render draws eight rows and no second
  // section, and the next draws all fifteen. Keys are the conditions' ids, so the first eight rows
  // stay mounted.
  const isFirstRender = useIsFirstRender();
  // Filtering keeps the order of `results` and closes the gaps, so the index in this list is the
  // rank. A likely, an alpha and another likely condition give the ranks 0 and 1.
  const ranked = useMemo(() => card.data.results.filter(({ isAlpha }) => !isAlpha), [card]);
  const alpha = card.data.results.filter(({ isAlpha }) => isAlpha);
  return (
    <View style={styles.list}>
      {Container.getInstance(Ids.BrandingManager).isPoweredByVisible() && (
        <PoweredByReduRivore logoName={LOGO_NAME.IRR_SDK} />
      )}
      {(isFirstRender ? ranked.slice(0, ROWS_IN_VIEW) : ranked).map((itemData, itemIndex) => (
        <ResultItem key={itemData._id} {...{ itemData, itemIndex, contentContext, onPress }} />
      ))}
      {alpha.length > 0 && !isFirstRender && (
        <>
          <ScreenHeader>{alphaConditionsTitle || card.data.alphaTitle}</ScreenHeader>
          <View style={raised}>
            {alpha.map((itemData, itemIndex) => (
              <AlphaResultItem
                key={itemData._id}
                {...{ itemData, itemIndex, contentContext, onPress }}
                isLast={itemIndex === alpha.length - 1}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
});

/** The heading of a section of the report. */
export function ScreenHeader({ children }: { children: string | undefined }) {
  // An absent or empty heading draws nothing, not even its top margin.
  if (!children) return null;
  return (
    <Text typo={Typography.ItemTitle} accessibilityRole="header" style={styles.header}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.betweenCards },
  header: { marginTop: Spacing.margin },
});
