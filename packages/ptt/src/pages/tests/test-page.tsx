import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { PTTLab, PTTTest, TestPage } from '#/wire/src/ptt';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { RegularMarkdown, SubTitle } from '../../blocks/text-roles';
import { isConcealed } from '../../is-concealed';
import type { Severity } from '../../ptt-params';
import { Indices } from './indices';
import { Presence } from './presence';

type TestProps = Omit<TestPage, 'type'> & Severity;

/** The lab tests, pictures and procedures by which a condition is found. */
export function Test(page: TestProps) {
  return (
    <View style={styles.page}>
      <Labs {...page} />
      <Others title={page.imagingTitle} tests={page.imaging} />
      <Others title={page.proceduresTitle} tests={page.procedures} />
    </View>
  );
}

function Labs({ labs, labsTitle, indicesNormal, ...severity }: TestProps) {
  if (!labs?.length) return null;
  return (
    <View>
      <Text {...heading}>{labsTitle}</Text>
      {labs.map((lab) => (
        <View key={lab.code}>
          <Block {...lab.fields} />
          <Graph lab={lab} indicesNormal={indicesNormal} hidesResult={isConcealed(severity)} />
        </View>
      ))}
    </View>
  );
}

function Graph({ lab, indicesNormal, hidesResult }: { lab: PTTLab; indicesNormal?: string; hidesResult: boolean }) {
  if (lab.type === 'categorical') return <Presence {...lab} hidesResult={hidesResult} />;
  if (lab.type !== 'numeric' || !(lab.lowVal || lab.highVal)) return null;
  return <Indices {...lab} {...{ indicesNormal, hidesResult }} />;
}

function Others({ title, tests }: { title?: string; tests?: PTTTest[] }) {
  if (!tests?.length) return null;
  return (
    <View>
      <Text {...heading}>{title}</Text>
      {tests.map(({ fields }, index) => (
        <Block key={fields?.name ?? index} {...fields} />
      ))}
    </View>
  );
}

function Block({ name, detailed_description }: Partial<NonNullable<PTTTest['fields']>>) {
  return (
    <View style={styles.block}>
      <SubTitle>{name}</SubTitle>
      <RegularMarkdown>{detailed_description}</RegularMarkdown>
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: Spacing.inCard }, block: { marginBottom: 15 } });
const heading = { typo: Typography.GeneralHeading, style: styles.block };
