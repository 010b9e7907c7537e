import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import type { TextAlign } from '#/zelkui/src/text/text-align';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface LinkToUrgentCareProps {
  textAlignment?: TextAlign;
  goToUrgentCare: () => void;
}

export function LinkToUrgentCare({ textAlignment = 'center', goToUrgentCare }: LinkToUrgentCareProps) {
  const content = Container.getInstance(Ids.Content);
  const leadIn = content.getString('primary.care.modal.intro.wellness.visit.urgent_care_cta_title');
  const link = content.getString('primary.care.modal.intro.urgent_care_cta.tap_here');
  if (!link) return null;
  return (
    <View>
      <Markdown typo={Typography.WebBody} textAlign={textAlignment}>
        {leadIn}
      </Markdown>
      <Touchable
        accessibilityRole="link"
        accessibilityLabel={leadIn ? `${leadIn}, ${link}` : link}
        style={styles.link}
        onPress={() => goToUrgentCare()}
      >
        <Text typo={Typography.WebBody} color={Color.GeneralAction} align={textAlignment}>
          {link}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({ link: { minHeight: 44, justifyContent: 'center' } });
