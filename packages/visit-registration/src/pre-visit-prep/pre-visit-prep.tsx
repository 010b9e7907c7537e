import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES, Routes } from '#/services/src/routes';
import { FlowNames } from '#/utils/src/flow-manager/flow-manager-context';
import { FlowStack } from '../flow-stack/flow-stack';
import type { PreVisitPrepParams } from './pre-visit-prep-params';
import { stages } from './stages';

/** What the care team has to know of a member before a visit. */
function Registration({ params, ...given }: PreVisitPrepParams) {
  const { metadata, ...flow } = { ...given, ...params };
  const content = Container.getInstance(Ids.Content);
  return (
    <FlowStack
      id={FlowNames.INTAKE}
      title={content.getString('visit.intake.pre-visit-prep.header', 'Visit Registration')}
      screens={stages}
      initialParams={{
        [ROUTES.INSTRUCTIONS]: flow,
        [ROUTES.EMERGENCY_CONTACT]: { isBhChat: metadata?.isBhChat },
      }}
    />
  );
}

export const PreVisitPrep = mapNavigationToProps(Routes.PreVisitPrep, [
  'params',
  'chatId',
  'memberId',
  'metadata',
  'onDone',
  'onCancel',
])(Registration);
