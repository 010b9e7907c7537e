import { getState } from '../../store/store-holder';
import { getPublicDetails, isEmployee } from '../../store/user/user-selectors';

/** What analytics may know of the member. */
export function getPublicUser() {
  const state = getState();
  return { ...getPublicDetails(state), isEmployee: isEmployee(state) };
}
