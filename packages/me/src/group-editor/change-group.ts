import isEqual from 'fast-deep-equal';
import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import type { FamilyInstance, ProfileGroup } from '#/wire/src/profile';
import { groupsIn, viewOf } from '../profile-utils/read-group';

/** Gives the group with its new entry. */
export async function addEntry(memberId: string, group: ProfileGroup, values: unknown[]): Promise<ProfileGroup> {
  const { search_params, cdm_params } = group.add_family_item ?? {};
  const observation = { values, question_id: search_params?.question ?? '', invalidate_previous: false, cdm_params };
  const add = async () => {
    const changed = groupIn(await api.sendBatchObservations([observation], memberId, viewOf(group)), group);
    if (!changed) throw new Error('The reply holds no group');
    return changed;
  };
  // Nobody else adds to the group while the member looks at it.
  const find = async () => {
    const stored = groupIn(await api.getMe2('me', memberId), group);
    return stored && stored.items.length > group.items.length ? stored : undefined;
  };
  return makeOnce({ memberId, observation, known: group.items.length }, add, find);
}

/** Gives the group without the entry. */
export async function removeEntry(
  memberId: string,
  group: ProfileGroup,
  instance: FamilyInstance,
): Promise<ProfileGroup> {
  const removal = instance.remove_from_family;
  const { search_params, cdm_params } = removal;
  const observation = { values: [], question_id: search_params.question, invalidate_previous: true, cdm_params };
  const reply = await (cdm_params
    ? api.sendBatchObservations([observation], memberId, viewOf(group))
    : api.removeObservation(removal, viewOf(group)));
  return groupIn(reply, group) ?? { ...group, items: group.items.filter((item) => !isEqual(item, instance)) };
}

function groupIn(reply: unknown, { root_ref }: ProfileGroup): ProfileGroup | undefined {
  const [whole, ...groups] = groupsIn(reply);
  const same = groups.find((group) => root_ref && isEqual(group.root_ref, root_ref));
  return same ?? (whole?.title ? whole : undefined);
}
