import type { UserManage } from '#/services/src/contracts/user-manage';
import { updateUser } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';

/** Changes the user in the app's store alone. */
export const userManage: UserManage = {
  updateUser(changes) {
    dispatch(updateUser(changes));
  },
  updateUserAction: updateUser,
};
