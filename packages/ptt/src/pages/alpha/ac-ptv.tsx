import { StyleSheet, View } from 'react-native';
import type { AlphaConditionPage } from '#/wire/src/ptt';
import { SymptomDescription } from '../../blocks/symptom-description';
import { TextBox } from '../../blocks/text-box';
import { MainTitle, RegularMarkdown, SubTitle } from '../../blocks/text-roles';
import { isConcealed } from '../../is-concealed';
import type { Severity } from '../../ptt-params';
import { Test } from '../tests/test-page';
import { Specialists } from '../treatment/specialists';

/** The essentials of a condition on one page: what it is, whom to see, and how it is found. */
export function AC_PTV(page: AlphaConditionPage & Severity) {
  const { tests, isAlpha, isSevere } = page;
  const isUrgent = isConcealed(page);
  const hasTests = [tests?.labs, tests?.imaging, tests?.procedures].some((list) => list?.length);
  return (
    <View testID="alpha_container">
      <SymptomDescription {...page} />
      <MainTitle>{isUrgent ? page.severeHeaderText : page.headerText}</MainTitle>
      {!!page.specializationsDisplay && (
        <>
          <TextBox style={styles.box}>
            <RegularMarkdown>{isUrgent ? page.severeIntroText : page.introText}</RegularMarkdown>
          </TextBox>
          <TextBox style={styles.box}>
            <Specialists {...page} />
          </TextBox>
        </>
      )}
      {!hasTests && (
        <TextBox style={styles.box}>
          <SubTitle>{page.testsHeader}</SubTitle>
          <TextBox.Body>{page.tldrNone}</TextBox.Body>
        </TextBox>
      )}
      <Test
        {...tests}
        {...{ isAlpha, isSevere }}
        labsTitle={tests?.labsTitle || page.labsTitle}
        imagingTitle={tests?.imagingTitle || page.imagingTitle}
        proceduresTitle={tests?.proceduresTitle || page.proceduresTitle}
        indicesNormal={tests?.indicesNormal || page.indicesNormal}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { marginBottom: 30 } });
