/*
 * Lays out the start page: a heading, a button that looks like a search field, and three rows that
 * lead to care. The search button opens the symptom picker and takes no text itself. The rows
 * share the `Way` component, which knows only an icon, a title and what to do on a press. Nothing
 * here keeps state; the active member is read at the moment it is needed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { openSymptomPicker } from '#/common-components/src/health-chat/open-symptom-picker';
import { navigateToIntentSearch } from '#/common-components/src/intent-search/navigate-to-intent-search';
import { Screen } from '#/common-components/src/screen/screen';
import { SearchButton } from '#/common-components/src/search-bar/search-button';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

/** The home tab: the search that starts an interview, and the other ways into a chat. */
export function SearchTab() {
  // Texts are looked up on each render, by key and with English words beside it.
  const content = Container.getInstance(Ids.Content);
  return (
    <Screen invert forceInsetBottom={false}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.group}>
          <Icon name="startAssessmentIllustration" style={styles.picture} />
          <Text accessibilityRole="header" typo={Typography.H1Mobile}>
            {content.getString('home.search.title', 'What’s bothering you?')}
          </Text>
          <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
            {content.getString('home.search.body', 'Answer a few questions, then talk to a clinician if you want to.')}
          </Text>
        </View>
        <SearchButton
          testID="home_search"
          placeholder={content.getString('home.search.placeholder', 'Search a symptom or condition')}
          onPress={() => openSymptomPicker(true)}
        />
        <View>
          <Way
            icon="doctorNotes"
            title={content.getString('home.search.visit', 'Start a visit')}
            onPress={() => navigateToIntentSearch(undefined, true)}
          />
          <Way
            icon="AskAQuestionIcon"
            title={content.getString('home.search.question', 'Ask a health question')}
            onPress={askQuestion}
          />
          <Way
            icon="chatIcon"
            title={content.getString('home.search.triage', 'More ways to get care')}
            onPress={openTriage}
          />
        </View>
      </ScrollView>
    </Screen>
  );
}

/**
 * One row of the list. The title takes the free width and so pushes the chevron to the far edge,
 * where it is mirrored for right-to-left languages. The row is at least 52 high and grows when the
 * title wraps.
 */
function Way({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) {
  return (
    <Touchable accessibilityRole="button" style={styles.way} onPress={onPress}>
      <Icon name={icon} size={24} color={Color.ButtonBlueText} />
      <Text typo={Typography.BodyMobile} style={styles.wayTitle}>
        {title}
      </Text>
      <Icon name="chevron" size={20} flipRTL color={Color.TextSecondary} />
    </Touchable>
  );
}

/**
 * The member is read at the press, so the question goes to whoever is active then, not to whoever
 * was when the page was drawn. Without an active member the id is undefined and the chat is still
 * opened.
 */
function askQuestion(): void {
  const member_id = memberProvider.activeMember?.id;
  navigateToHealthChat({ initChatData: { type: 'knowledge', subject: 'intake', source: 'app', member_id } });
}

function openTriage(): void {
  // Tracking isn't awaited, so a slow report doesn't delay the screen that opens next.
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CHATS_TRIAGE_HOME_BUTTON);
  NavService.navigate(Routes.ChatTriageScreen);
}

/**
 * The page uses `flexGrow` and not `flex`: short content fills the screen and is centred, while
 * content taller than the screen, as with large fonts, keeps its height and scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: Spacing.underHeader, padding: Spacing.margin },
  group: { gap: Spacing.inGroup },
  picture: { width: 160, marginBottom: Spacing.inGroup },
  way: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, minHeight: 52 },
  wayTitle: { flex: 1 },
});
