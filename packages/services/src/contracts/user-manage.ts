import type { UserChanges } from '#/wire/src/users';

/** Implemented in `app/src/services/user/user-manage`. */
export interface UserManage {
  /** In the app's store alone. */
  updateUser(changes: UserChanges): void;
  updateUserAction(changes: UserChanges): { type: string };
}
