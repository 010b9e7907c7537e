import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

export function Stepper({ steps, activeStep = 0 }: { steps: string[]; activeStep?: number }) {
  return (
    <View>
      {steps.map((text, index) => (
        <Step key={text} text={text} isComplete={index < activeStep} isLast={index === steps.length - 1} />
      ))}
    </View>
  );
}

function Step({ text, isComplete, isLast }: { text: string; isComplete: boolean; isLast: boolean }) {
  const color = colorFromTheme(useTheme(), Color.BrandPrimary);
  const done = Container.getInstance(Ids.Content).getString('questionnaires.step_done');
  return (
    <View style={styles.step}>
      <View style={styles.rail}>
        <View
          {...(isComplete && { accessible: true, role: 'img', accessibilityLabel: done })}
          style={[styles.dot, { borderColor: color }, isComplete && { backgroundColor: color }]}
        />
        {!isLast && <View style={[styles.line, { backgroundColor: color }]} />}
      </View>
      <Text typo={Typography.BodyMobile} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: Spacing.betweenFields },
  rail: { alignItems: 'center' },
  dot: { width: 22, height: 22, borderRadius: 11, borderWidth: 2 },
  line: { flex: 1, width: 2 },
  text: { flex: 1, paddingBottom: Spacing.underHeader },
});
