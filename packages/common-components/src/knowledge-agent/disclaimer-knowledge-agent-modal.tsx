import FlaskConical from 'lucide-react-native/icons/flask-conical';
import Lock from 'lucide-react-native/icons/lock';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';

const SECTIONS = [
  [FlaskConical, 'disclaimerKnowledgeAgent.popup.subtitle_beta', 'disclaimerKnowledgeAgent.popup.text_beta'],
  [
    TriangleAlert,
    'disclaimerKnowledgeAgent.popup.subtitle_noErrorFree',
    'disclaimerKnowledgeAgent.popup.text_noErrorFree',
  ],
  [
    Stethoscope,
    'disclaimerKnowledgeAgent.popup.subtitle_notMedicalAdvice',
    'disclaimerKnowledgeAgent.popup.text_notMedicalAdvice',
  ],
  [Lock, 'disclaimerKnowledgeAgent.popup.subtitle_privacy', 'disclaimerKnowledgeAgent.popup.text_privacy'],
] as const;

/** What members must know before they ask the automated agent. The popup around it adds the buttons. */
export function DisclaimerKnowledgeAgentModal() {
  const content = Container.getInstance(Ids.Content);
  const ink = colorFromTheme(useTheme(), Color.ButtonBlueText);
  return (
    <View style={styles.sections}>
      <Text typo={Typography.H3Mobile} role="heading">
        {content.getString('disclaimerKnowledgeAgent.popup.title')}
      </Text>
      {SECTIONS.map(([drawing, subtitle, body]) => (
        <View key={subtitle} style={styles.section}>
          <View style={styles.heading}>
            <VectorIcon drawing={drawing} stroke={ink} />
            <Text typo={Typography.BodyMobileBold} role="heading" style={styles.subtitle}>
              {content.getString(subtitle)}
            </Text>
          </View>
          <Markdown typo={Typography.BodyMobile}>{content.getLongString(body)}</Markdown>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: Spacing.inCard, paddingHorizontal: Spacing.margin },
  section: { gap: Spacing.tight },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  subtitle: { flex: 1 },
});
