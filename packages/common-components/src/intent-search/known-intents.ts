import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { type ChatIntentRecord, IntentType } from '#/wire/src/search';
import type { RawItem } from '../generic-search/generic-search-params';

/** A reason for a visit. */
export type Intent = ChatIntentRecord & RawItem;

export const OtherIssueV2 = 261;
export const CareNavigationId = 325;

/** The medical chat service's catch-all intents, which have another id in each of its environments. */
export const SpecificItemIds = {
  OtherChronicIssueDEV: '64a962b017f00efb7f30eabd',
  OtherChronicIssueUAT: '649d85ebadcb7ea4d5bae987',
  OtherChronicIssuePROD: '64986714761653359634dfb8',
  OtherUrgentIssueDEV: '64c6734c127063ae44c57211',
  OtherUrgentIssueUAT: '64c673964434736ef39bed31',
  OtherUrgentIssuePROD: '64de019ab1a9b039a536d401',
  OtherIssueTEST: '65b124b07ea40e879cbc259e',
  OtherIssuePROD: '65b12657c3b3c1cd961196ae',
} as const;

const ids = SpecificItemIds;
export const allChronicIssues: Intent['id'][] = [
  ids.OtherChronicIssueDEV,
  ids.OtherChronicIssueUAT,
  ids.OtherChronicIssuePROD,
];
export const allUrgentIssues: Intent['id'][] = [
  ids.OtherUrgentIssueDEV,
  ids.OtherUrgentIssueUAT,
  ids.OtherUrgentIssuePROD,
];
export const allOtherIssues: Intent['id'][] = [ids.OtherIssueTEST, ids.OtherIssuePROD];

const COMMON_INTENTS = [
  { label: 'Asthma', hostedId: '649d84d2adcb7ea4d5bae971', medicalChatId: '64986583fdce919da1c98252' },
  { label: 'Hypertension', hostedId: '649d84dcff50ff8d3d7506bf', medicalChatId: '6498659bfdce919da1c98253' },
  { label: 'Migraine', hostedId: '649d84e4adcb7ea4d5bae972', medicalChatId: '649865a840e86724ef3234f0' },
  { label: 'Hypothyroidism', hostedId: '649d84f2adcb7ea4d5bae973', medicalChatId: '649865b2761653359634dfaa' },
];

export function getCommonIntents(isHostedSearch: boolean): Intent[] {
  const icons = configuration.get('ZELK_INTENT_ICONS_URL')?.replace(/^https?:/, '');
  return COMMON_INTENTS.map(({ label, hostedId, medicalChatId }) => ({
    id: isHostedSearch ? hostedId : medicalChatId,
    label,
    type: IntentType.Intent,
    isChronic: true,
    icon: icons && `${icons}/${label.toLowerCase()}.svg`,
  }));
}

export function getOtherIssuesIntent(): Intent {
  return unlistedIntent(OtherIssueV2, 'other.issues.v3.chat.header');
}

export function getCareNavigationIntent(): Intent {
  return unlistedIntent(CareNavigationId, 'other.care.navigation.chat.header');
}

function unlistedIntent(id: number, labelKey: TextKey): Intent {
  const label = Container.getInstance(Ids.Content).getString(labelKey, 'Preparing for your visit');
  return { id, label, type: IntentType.Intent, useCustomDesign: true, hideInAZList: true };
}
