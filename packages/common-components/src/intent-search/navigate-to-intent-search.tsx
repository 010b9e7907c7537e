import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { IntentType } from '#/wire/src/search';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { GenericSearchParams, ItemView } from '../generic-search/generic-search-params';
import { navigateToHealthChat } from '../health-chat/navigate-to-health-chat';
import { newIntake } from './intent-chats';
import { hostedSource, isHostedIntentSearch, medicalChatSource } from './intent-sources';
import { getCommonIntents, type Intent } from './known-intents';

const TITLE = 'How can we help?';

/**
 * Lets the member pick the reason for a visit; its chat then takes the search's place. Without types, all are found. The
 * visit is the given member's, or else that of whoever is active now: a link that opens above the search can change it.
 */
export function navigateToIntentSearch(
  intentTypes?: IntentType[],
  showCommonIntents = false,
  key?: string,
  memberId = memberProvider.activeMember?.id,
): void {
  const content = Container.getInstance(Ids.Content);
  const isHosted = isHostedIntentSearch();
  const isSecondDesign = readFlag('enable-other-issues-v3-on-search', false);
  const search = isHosted ? hostedSource(intentTypes, isSecondDesign, memberId) : medicalChatSource(intentTypes);

  const params: GenericSearchParams<Intent> = {
    title: content.getString(
      isSecondDesign ? 'search.results.header.v2' : 'search.results.header.how_can_we_help',
      TITLE,
    ),
    commonSearchItems: showCommonIntents ? getCommonIntents(isHosted) : null,
    commonItemsLabel: content.getString('search.common.searches.intents.title', 'COMMON INTENTS'),
    fetchResults: (query, _offset, _pageSize, isSorted) => search(query, isSorted),
    itemExtractor: toItemView,
    onSelected: (intents) => {
      const flags = { enable_algolia_intent_search: isHosted };
      const initChatData = { ...newIntake(intents), member_id: memberId, flags };
      navigateToHealthChat({ initChatData }, true, true);
    },
    onCancel: () => NavService.back(),
    useV2Design: isSecondDesign,
    enableScrollToEndButton: isSecondDesign,
    renderCustomDesignElement: (onPress) => <OtherSymptomsV3 onPress={onPress} />,
    scrollButtonTappedEvent: () =>
      void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.SCROLL_DOWN_INTENTS),
  };
  NavService.navigate(Routes.GenericSearch, params, key);
}

/** The same over the caller's own list. The chat replaces the search only where that has a key. */
export function navigateToIntakeVisit(loadIntents: () => Intent[] | Promise<Intent[]>, key?: string): void {
  const member_id = memberProvider.activeMember?.id;
  const params: GenericSearchParams<Intent> = {
    title: Container.getInstance(Ids.Content).getString('search.results.header.how_can_we_help', TITLE),
    fetchResults: async () => loadIntents(),
    itemExtractor: toItemView,
    onSelected: (intents) =>
      navigateToHealthChat({ initChatData: { ...newIntake(intents), member_id } }, true, Boolean(key)),
    onCancel: () => NavService.back(),
  };
  NavService.navigate(Routes.GenericSearch, params, key);
}

function toItemView({ id, label, icon }: Intent): ItemView {
  return { id, title: label, iconUrl: icon };
}

function OtherSymptomsV3({ onPress }: { onPress: () => void }) {
  return (
    <Touchable accessibilityRole="button" style={styles.cannotFind} onPress={onPress}>
      <Text typo={Typography.ButtonLabel} numberOfLines={1} style={styles.text}>
        {Container.getInstance(Ids.Content).getString(
          'cant.find.search.results',
          'Can’t find what you’re looking for?',
        )}
      </Text>
      <Icon name="rightArrowIcon" size={20} flipRTL color={Color.TextGeneral} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cannotFind: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inGroup,
    minHeight: 80,
    paddingHorizontal: Spacing.margin,
  },
  text: { flexShrink: 1 },
});
