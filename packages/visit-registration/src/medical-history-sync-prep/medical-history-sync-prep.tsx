import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES as ROUTES, Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FlowNames } from '#/utils/src/flow-manager/flow-manager-context';
import type { FlowParams } from '#/utils/src/flow-manager/stage-routes';
import { FlowStack, type StageScreen } from '../flow-stack/flow-stack';
import { PersonaPolling } from '../identity-check/persona-polling';
import { EpicLookUp } from '../patient-details/epic-look-up';
import { GovernmentId } from './government-id';

const screens: StageScreen[] = [
  { name: ROUTES.GOVERNMENT_ID, component: GovernmentId, back: 'leaves the flow' },
  { name: ROUTES.PERSONA_POLLING, component: PersonaPolling, back: 'leaves the flow' },
  { name: ROUTES.EPIC_LOOKUP, component: EpicLookUp, back: 'leaves the flow' },
];

/** Makes sure who the member is before the hospital's records are fetched for them. */
function SyncPrep({ params, ...given }: FlowParams & { params?: FlowParams }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <FlowStack
      id={FlowNames.MEDICAL_HISTORY_SYNC_PREP}
      title={content.getString('visit.intake.medical-history-sync-header', 'Identity Verification')}
      screens={screens}
      initialParams={{ [ROUTES.GOVERNMENT_ID]: { ...given, ...params } }}
      hidesBack
      onClose={() => {
        void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.MEDICAL_HISTORY_SYNC_DISMISS, {
          extra_parameter_name: 'location',
          extra_parameter_value: 'bottom_sheet',
        });
      }}
    />
  );
}

export const MedicalHistorySyncPrep = mapNavigationToProps(Routes.MedicalHistorySyncPrep, [
  'params',
  'chatId',
  'memberId',
  'onDone',
  'onCancel',
])(SyncPrep);
