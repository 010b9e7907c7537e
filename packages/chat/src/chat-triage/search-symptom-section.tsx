import { StyleSheet, View } from 'react-native';
import { Pill, pillRows } from '#/common-components/src/generic-search/pill';
import type { ChatProps } from '#/common-components/src/health-chat/chat-route-params';
import { openSymptomPicker } from '#/common-components/src/health-chat/open-symptom-picker';
import { TextLink } from '#/common-components/src/search/text-link';
import { withAlphabetizedList } from '#/common-components/src/search/with-alphabetized-list';
import { SearchButton } from '#/common-components/src/search-bar/search-button';
import { getSearchSession } from '#/decorators/src/search-session';
import type { SafePromise } from '#/decorators/src/use-safe-promise';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { ButtonCtaText } from '#/services/src/enumerations/button-cta-text';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import type { IntentResult } from '#/wire/src/search';
import { startChatOn, type TriageContent, type TriageLabel } from './triage-content';
import { SectionTitle } from './triage-sections';

interface SearchSymptomSectionProps {
  content: TriageContent['searchSymptomSection'];
  labels: TriageLabel[];
  chatProps: ChatProps | undefined;
  /** Without the title, and with a smaller field. */
  isCompact?: boolean;
}

/** The symptom search, the common issues, and the way to all the others. */
export function SearchSymptomSection(props: SearchSymptomSectionProps) {
  return <Section {...props} search={search} onSelect={(issue: IntentResult) => startChatOn(issue, props.chatProps)} />;
}

const Section = withAlphabetizedList(function Section({
  content,
  labels,
  chatProps,
  isCompact,
  showAll,
}: SearchSymptomSectionProps & { showAll: () => Promise<void> }) {
  const tracked = (target: string, ctaText: string | undefined, open: () => unknown) => () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(target, { ctaText });
    open();
  };
  const { CHATS_TRIAGE_SEARCH_INPUT, CHATS_TRIAGE_CONDITION_PILL, CHATS_TRIAGE_CONDITION_PILL_VIEW_MORE } =
    ButtonPressTargets;

  return (
    <View style={styles.section}>
      {!isCompact && <SectionTitle title={content.title} />}
      <SearchButton
        isSmall={isCompact}
        placeholder={content.inputPlaceholder}
        onPress={tracked(CHATS_TRIAGE_SEARCH_INPUT, ButtonCtaText.SEARCH_SYMPTOMS_CONDITIONS, () =>
          openSymptomPicker(true, chatProps),
        )}
      />
      <View style={[pillRows, styles.pills]}>
        {labels.map(({ text, onPress }) => (
          <Pill key={text} title={text} onPress={tracked(CHATS_TRIAGE_CONDITION_PILL, text, onPress)} />
        ))}
      </View>
      <TextLink
        title={content.viewMoreButtonText}
        style={styles.more}
        onPress={tracked(CHATS_TRIAGE_CONDITION_PILL_VIEW_MORE, ButtonCtaText.VIEW_MORE, showAll)}
      />
    </View>
  );
});

function search(query: string | null, { safePromise }: { safePromise: SafePromise }): Promise<IntentResult[]> {
  return safePromise(
    api.getIntents({ q: query || undefined, limit: query ? 10 : 'all', search_session_id: getSearchSession()?.id }),
  );
}

const styles = StyleSheet.create({
  section: { gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingTop: Spacing.underHeader },
  pills: { justifyContent: 'center' },
  more: { alignSelf: 'center', marginTop: -Spacing.inGroup, marginBottom: Spacing.inGroup },
});
