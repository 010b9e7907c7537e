import type { ProfileView } from '#/drelmpy-http-api-client/src/operations/health-records';
import type { ProfileGroup, ProfileQuestion, RootRef } from '#/wire/src/profile';

const ROOT_REF_TO_OBJECT: Record<string, string | undefined> = {
  ChronicConditionOccurrence: 'condition',
  ProcedureOccurrence: 'surgery',
  DrugExposure: 'meds',
  Allergy: 'allergy',
  FamilyHistory: 'familyhistory',
  demographicProperty: 'generalinfo',
};

/** What analytics call the things that a group holds. Not every group has such a name. */
export function objectNameOf(group: ProfileGroup): string | undefined {
  return ROOT_REF_TO_OBJECT[rootRefExtractor(group) ?? ''];
}

const REPEATABLE = ['ProcedureOccurrence', 'FamilyHistory'];

/** A surgery can have been done twice, and both parents can have a condition, while an entry names one relative. */
export const isRepeatable = (className = '') => REPEATABLE.includes(className);

/** A group's own questions and those of its entries. */
export function questionsOf({ items = [] }: ProfileGroup): ProfileQuestion[] {
  return items.flatMap((item) => {
    if (item?.type === 'family_instance') return item.items ?? [];
    return item?.type === 'question' ? [item] : [];
  });
}

/** The group with these answers in place of those that it came with, and without gaps in its lists. */
export function withAnswers(group: ProfileGroup, answers: Record<string, unknown>): ProfileGroup {
  const answer = (question: ProfileQuestion) =>
    question.id in answers ? { ...question, value: answers[question.id] } : question;
  const items = (group.items ?? []).filter(Boolean).map((item) => {
    if (item.type === 'family_instance') return { ...item, items: (item.items ?? []).filter(Boolean).map(answer) };
    return item.type === 'question' ? answer(item) : item;
  });
  return { ...group, items };
}

/** Asks for the group itself as the reply to a change of it. */
export function viewOf({ frame, root_ref }: ProfileGroup): ProfileView {
  const root = frameRootOf(root_ref);
  return root ? { frame, frame_root_uri: root } : { frame, 'frame-root': addressOf(root_ref) };
}

/** Narrows the ontology search to what the group can hold. */
export function searchedFamilyOf({ search_family }: ProfileGroup): { family_uri?: string; family?: string } {
  const root = frameRootOf(search_family);
  return root ? { family_uri: root } : { family: addressOf(search_family) };
}

/** The backend answers a change with the whole profile, whose groups follow it here, or with the group alone. */
export function groupsIn(reply: unknown): ProfileGroup[] {
  if (!hasItems(reply)) return [];
  const items: unknown[] = reply.items;
  return [reply, ...items.filter(hasItems)].map((group) => withAnswers(group, {}));
}

function hasItems(record: unknown): record is ProfileGroup {
  return typeof record === 'object' && record !== null && 'items' in record && Array.isArray(record.items);
}

export function rootRefExtractor({ root_ref }: ProfileGroup): string | undefined {
  return addressOf(root_ref)?.split('#')[1];
}

function frameRootOf(reference: RootRef | undefined): string | undefined {
  return typeof reference === 'string' ? undefined : reference?.root?.['@id'];
}

function addressOf(reference: RootRef | undefined): string | undefined {
  return typeof reference === 'string' ? reference : reference?.graph?.[0]?.['@id'];
}
