import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { PTTLab } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { SmallText } from '../../blocks/text-roles';
import { Cursor } from './cursor';

/** A test that finds something or doesn't: the bar's first half stands for absent, its second for present. */
export function Presence({ hidesResult, ...lab }: PTTLab & { hidesResult: boolean }) {
  const theme = useTheme();
  const isPresent = calculateResult(lab.expectedResult);
  const description = hidesResult ? undefined : isPresent ? lab.associatedWith : lab.unlikelyWith;
  const result = Container.getInstance(Ids.Content).getString('ptt.chart.result', undefined, {
    result: lab.expectedResultTitle,
  });
  const fill = colorFromTheme(theme, isPresent ? Color.BrandPrimary : Color.GeneralSubtle);
  const full = { backgroundColor: fill, borderColor: fill };
  const empty = { borderColor: colorFromTheme(theme, Color.GeneralSubtle) };
  const half = [styles.half, isPresent && styles.atEnd];

  return (
    <View accessible role="img" aria-label={[result, description].join(' ').trim()} style={styles.chart}>
      <View style={half}>
        {!!description && (
          <SmallText align="center" style={styles.description}>
            {description}
          </SmallText>
        )}
        <View style={styles.pointer}>{!hidesResult && <Cursor />}</View>
      </View>
      <View style={styles.bar}>
        <View style={[styles.track, styles.first, isPresent ? empty : full]} />
        <View style={[styles.track, styles.second, isPresent ? full : empty]} />
      </View>
      <View style={half}>
        <SmallText align="center">{lab.expectedResultTitle}</SmallText>
      </View>
    </View>
  );
}

function calculateResult(expectedResult: string | undefined): boolean {
  return expectedResult === 'positive' || expectedResult === 'present';
}

const styles = StyleSheet.create({
  chart: { marginBottom: 20 },
  half: { width: '50%', alignItems: 'center' },
  atEnd: { alignSelf: 'flex-end' },
  description: { width: '80%' },
  pointer: { height: 24, justifyContent: 'flex-end' },
  bar: { flexDirection: 'row', marginVertical: 7 },
  track: { flex: 1, height: 10, borderWidth: 1 },
  first: { borderTopStartRadius: 10, borderBottomStartRadius: 10 },
  second: { borderTopEndRadius: 10, borderBottomEndRadius: 10 },
});
