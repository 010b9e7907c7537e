/*
 * Lists lab tests on a screen of their own, under the shared lab header. The groups arrive
 * ready-made as navigation parameters and go on to LabItems unchanged, so nothing is loaded or
 * sorted here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import type { LabGroup } from './lab-groups';
import { LabInstructionsHeader } from './lab-instructions-header';
import { LabItems } from './lab-items';

export interface AllLabTestsParams {
  labs: LabGroup[];
  areGrouped: boolean;
}

/**
 * The defaults let the screen open with an empty, ungrouped list when the route carries no
 * parameters.
 */
function LabTests({ labs = [], areGrouped = false }: Partial<AllLabTestsParams>) {
  const title = Container.getInstance(Ids.Content).getString('care.plan.all.tests.button');
  return (
    <Screen invert renderHeader={() => <LabInstructionsHeader title={title} />}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
        <LabItems labs={labs} areGrouped={areGrouped} />
      </ScrollView>
    </Screen>
  );
}

/**
 * The names listed are those of AllLabTestsParams; a parameter added there has to be listed here
 * too.
 */
export const AllLabTests = mapNavigationToProps(Routes.AllLabTests, ['labs', 'areGrouped'])(LabTests);

const styles = StyleSheet.create({
  list: { gap: Spacing.betweenSections, padding: Spacing.margin, paddingTop: Spacing.underHeader },
});
