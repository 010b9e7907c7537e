import { type DependentMemberStore, memberProvider } from './member-provider';

/** For components; wrap them in `observer` to follow the members. */
export function dependentMemberStoreContext(): { dependentMemberStore: DependentMemberStore } {
  return { dependentMemberStore: memberProvider };
}
