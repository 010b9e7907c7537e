/*
 * Picks the one paragraph that is shown for a lab order and renders it as Markdown. The first case
 * that fits wins: results are there, the caller has its own text, then the laboratory's type.
 * Lateness comes from the due-date rules and is handed to the content as a parameter.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { labNameBuilder } from '#/utils/src/labs/lab-name-builder';
import type { LabOrderRecord } from '#/wire/src/care-plan';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { isOverdue } from '../due-dates';
import { getPerformerType } from '../performer-type';

interface LabDescriptionProps {
  lab: LabOrderRecord;
  /** What the edition says of this laboratory. */
  customDescription?: string;
}

/** Where and how the tests are done, or that their results are there. */
export function LabDescription({ lab, customDescription }: LabDescriptionProps) {
  // Read up here and not inside describe, because a hook has to run on every render, while only
  // the default case uses the value.
  const areGrouped = useLaunchdarklyBoolean('enable-care-plan-grouped-labs', true);
  const content = Container.getInstance(Ids.Content);

  const describe = () => {
    // A result record is enough, with or without a file.
    const isResultsReady = !!lab.resultRef;
    if (isResultsReady) return content.getString('carePlan.care_plan_home.lab_instructions.v2.results.ready');
    if (customDescription) return customDescription;
    // An order created on March 1 without a submit date is due on March 6, so it is late from
    // March 7.
    const isLate = isOverdue(lab);
    switch (getPerformerType(lab.labPerformer)) {
      case 'Orvane':
        return content.getString(
          'care.plan.tests.orvane.instructions',
          'Schedule lab on Orvane Clinic patient portal, complete tests by the due date at any Orvane Clinic laboratory.',
          { isLate },
        );
      case 'Wendril':
        return content.getLongString('care.plan.tests.wendril.instructions', 'Schedule lab on Wendril patient portal');
      default:
        return content.getString(
          areGrouped ? 'carePlan.care_plan_home.lab_instructions.v2' : 'carePlan.care_plan_home.lab_instructions',
          undefined,
          { location: labNameBuilder(lab.labPerformer) ?? '', isLate },
        );
    }
  };

  return <Markdown typo={Typography.BodyMobile}>{describe()}</Markdown>;
}
