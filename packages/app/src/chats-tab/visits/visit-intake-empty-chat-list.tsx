import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { showPopupBeforeIntentSearch, startIntakeChat } from '../../partner-home-tab/start-intake';

/** The partner editions' offer to start a first visit. */
export function VisitIntakeEmptyChatList() {
  const content = Container.getInstance(Ids.Content);
  return (
    <View backgroundColor={Color.Neutral_90} style={styles.card}>
      <Icon name={getEditionLook().noVisitsPicture} style={styles.picture} />
      <View style={styles.texts}>
        <Markdown textAlign="center" typo={Typography.H3Mobile}>
          {content.getLongString('visit.intake.chats.empty.title', 'Your health journey begins here')}
        </Markdown>
        <Text typo={Typography.BodyMobile} align="center">
          {content.getString(
            'visit.intake.chats.empty.body',
            'Start by telling us about yourself so we can provide you with the best care possible.',
          )}
        </Text>
      </View>
      <ZelkButton
        title={content.getString('visit.intake.chats.empty.button.text', 'Start a new chat')}
        onPress={() => showPopupBeforeIntentSearch(() => startIntakeChat('chats_tab'))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.underHeader, marginTop: Spacing.betweenSections, padding: Spacing.margin, borderRadius: 8 },
  picture: { alignSelf: 'center', width: 140 },
  texts: { gap: Spacing.inGroup },
});
