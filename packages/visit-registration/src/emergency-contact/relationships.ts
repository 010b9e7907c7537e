/*
 * Offers the relationships a member can choose from, in the order of a fixed table, pairing the
 * value to be stored with a text to be shown.
 */
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';

export interface Relationship {
  /**
   * The text for the member, looked up by key. It may differ from the value and should not be
   * stored in its place.
   */
  display: string;
  value: string;
}

/** What is stored, with the key of its text. */
const RELATIONSHIPS: Array<[key: TextKey, value: string]> = [
  ['visit.intake.completion.emergency_contact.parent_or_guardian', 'Parent or guardian'],
  ['visit.intake.completion.emergency_contact.sibiling', 'Sibling'],
  ['visit.intake.completion.emergency_contact.grandparent', 'Grandparent'],
  ['visit.intake.completion.emergency_contact.aunt_or_uncle', 'Aunt or uncle'],
  ['visit.intake.completion.emergency_contact.child', 'Child'],
  ['visit.intake.completion.emergency_contact.other_family_member', 'Other family member'],
  ['visit.intake.completion.emergency_contact.spouse_or_partner', 'Spouse or partner'],
  ['visit.intake.completion.emergency_contact.mental_health_contact', 'Mental Health Contact'],
  ['visit.intake.completion.emergency_contact.friend', 'Friend'],
  ['visit.intake.completion.emergency_contact.other', 'Other'],
];

export function useRelationships(): Relationship[] {
  const content = Container.getInstance(Ids.Content);
  // The value also goes along as the second argument of the lookup, so rewording an entry in the
  // table touches both what is stored and what is passed here.
  return RELATIONSHIPS.map(([key, value]) => ({ value, display: content.getString(key, value) }));
}
