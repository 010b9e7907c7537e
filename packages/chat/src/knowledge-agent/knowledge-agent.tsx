import { Screen } from '#/common-components/src/screen/screen';
import { Spacing } from '#/theme/src/spacing';
import { Header } from '#/zelkui/src/header/header';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** Names the feature and nothing more: its conversation is a chat of the kind "knowledge". */
export function KnowledgeAgent() {
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          showBack
          centerTitle="Ask a health question"
          centerSubTitle="Beta"
          typoOverride={Typography.WebBodyBold}
          onLeftIconPress={onBackPress}
        />
      )}
    >
      <Text typo={Typography.BodyMobile} style={{ marginHorizontal: Spacing.margin, marginTop: Spacing.underHeader }}>
        Knowledge Agent
      </Text>
    </Screen>
  );
}
