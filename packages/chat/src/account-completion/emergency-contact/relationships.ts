import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

export interface Relationship {
  id: string;
  display: string;
  value: string;
}

/** Key of the text, and what is stored. */
const RELATIONSHIPS = {
  parent_or_guardian: 'Parent or guardian',
  sibiling: 'Sibling',
  grandparent: 'Grandparent',
  aunt_or_uncle: 'Aunt or uncle',
  child: 'Child',
  other_family_member: 'Other family member',
  spouse_or_partner: 'Spouse or partner',
  mental_health_contact: 'Mental Health Contact',
  friend: 'Friend',
  other: 'Other',
};

export function getRelationships(): Relationship[] {
  const content = Container.getInstance(Ids.Content);
  return Object.entries(RELATIONSHIPS).map(([id, value]) => ({
    id,
    value,
    display: content.getString(`visit.intake.completion.emergency_contact.${id}`, value),
  }));
}
