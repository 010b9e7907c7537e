import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { labNameBuilder } from '#/utils/src/labs/lab-name-builder';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { getPerformerType } from '../performer-type';

interface LabDescriptionProps {
  performer: string | undefined;
  isResultReady?: boolean;
  /** What the edition says of this laboratory. */
  custom?: string;
}

/** Where and how the tests are done, or that their results are there. */
export function LabDescription({ performer, isResultReady = false, custom }: LabDescriptionProps) {
  const areGrouped = useLaunchdarklyBoolean('enable-care-plan-grouped-labs', true);
  const content = Container.getInstance(Ids.Content);

  const describe = () => {
    if (isResultReady) return content.getString('carePlan.care_plan_home.lab_instructions.v2.results.ready');
    if (custom) return custom;
    switch (getPerformerType(performer)) {
      case 'Orvane':
        return content.getString(
          'care.plan.tests.orvane.instructions',
          'Schedule lab on Orvane Clinic patient portal, complete tests by the due date at any Orvane Clinic laboratory.',
        );
      case 'Wendril':
        return content.getLongString('care.plan.tests.wendril.instructions', 'Schedule lab on Wendril patient portal');
      default:
        return content.getString(
          areGrouped ? 'carePlan.care_plan_home.lab_instructions.v2' : 'carePlan.care_plan_home.lab_instructions',
          undefined,
          { location: labNameBuilder(performer) ?? '' },
        );
    }
  };

  return <Markdown typo={Typography.BodyMobile}>{describe()}</Markdown>;
}
