import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { LongTextKey } from '#/services/src/contracts/text-keys';
import { InfoItemType } from '#/services/src/enumerations/info-item-type';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { labNameBuilder } from '#/utils/src/labs/lab-name-builder';
import type { LabOrderRecord } from '#/wire/src/care-plan';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { LabActionButton } from './lab-action-button';
import { LabInstructionsHeader } from './lab-instructions-header';

/** How one test is done. */
export function readTestInstructions(lab: LabOrderRecord): void {
  trackReading(lab);
  NavService.navigate(Routes.CarePlanItemInfoScreen, {
    type: InfoItemType.LABS,
    title: lab.codeLabel,
    description: Container.getInstance(Ids.Content).getLongString('carePlanItemInfo.labs.howItWorks', undefined, {
      location: labNameBuilder(lab.labPerformer) ?? '',
    }),
  });
}

/** How all the tests are done that were ordered together. */
export function handleReadInstructionsV2(lab: LabOrderRecord): void {
  trackReading(lab);
  const title = Container.getInstance(Ids.Content).getString(
    'carePlan.infoScreen.lab.instructions.headerTitle',
    'Lab instructions',
  );
  NavService.navigate(Routes.CarePlanItemInfoScreen, {
    type: InfoItemType.LABS,
    title: labNameBuilder(lab.labPerformer),
    description: <LabInstructionsDescription lab={lab} />,
    renderCustomHeader: <LabInstructionsHeader title={title} />,
    analyticsScreenName: ScreenViewTargets.LAB_INSTRUCTIONS,
  });
}

function trackReading({ id: labOrderId }: LabOrderRecord): void {
  const ctaText = Container.getInstance(Ids.Content).getString('care.plan.tests.primary.button');
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.TEST_INSTRUCTIONS, {
    ctaText,
    labOrderId,
  });
}

function LabInstructionsDescription({ lab }: { lab: LabOrderRecord }) {
  const content = Container.getInstance(Ids.Content);
  const location = labNameBuilder(lab.labPerformer) ?? '';
  const draw = (key: LongTextKey) => (
    <Markdown typo={Typography.WebBody} color={Color.PrimaryBlue} linkColor={Color.ButtonBlueText}>
      {content.getLongString(key, undefined, { location })}
    </Markdown>
  );
  return (
    <View style={styles.instructions}>
      {draw('carePlanItemInfo.labs.howItWorks.heading')}
      <View style={styles.button}>
        <LabActionButton lab={lab} />
      </View>
      {draw('carePlanItemInfo.labs.howItWorks.content')}
    </View>
  );
}

const styles = StyleSheet.create({
  instructions: { gap: Spacing.betweenCards },
  button: { alignSelf: 'flex-start', minWidth: 144 },
});
