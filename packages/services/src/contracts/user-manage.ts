import type { UserChanges } from '#/wire/src/users';

export interface UserManage {
  /** In the app's store alone. */
  updateUser(changes: UserChanges): void;
  updateUserAction(changes: UserChanges): { type: string };
}
