/*
 * Draws a card's picture out of an illustration and two translated texts, centred on a coloured
 * ground. The static card for health questions carries this component as its `image`, and
 * `PcHomeContentCard` then renders it in place of its own title, text and link button, so whatever
 * the card says has to be said here.
 */
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { View } from '#/zelkui/src/view/view';

/** The whole face of the card for health questions. It is drawn, so that its words can be translated and spoken. */
export function KnowledgeCardImage() {
  const content = Container.getInstance(Ids.Content);
  // Font scaling is off because the card around it has a fixed height and its face clips what runs
  // over.
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={styles.face}>
      <Illustration icon={MessageCircleQuestionMark} badge={Sparkles} />
      <Text typo={Typography.H3Mobile} align="center" allowFontScaling={false}>
        {content.getString('home.card.knowledge.title')}
      </Text>
      <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center" allowFontScaling={false}>
        {content.getString('home.card.knowledge.body')}
      </Text>
    </View>
  );
}

/**
 * `flex: 1` makes the ground fill the whole face.
 */
const styles = StyleSheet.create({
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.inGroup, padding: Spacing.margin },
});
