import { HeadStart } from '#/utils/src/async/head-start';
import { ld } from '#/utils/src/feature-flags/ld';
import { getState } from '../store/store-holder';
import { getId } from '../store/user/user-getters';

/** The flags that are the member's own. They are asked for while the app still shows its loader. */
export const memberFlags = new HeadStart(async () => {
  const id = getId(getState().user);
  if (id) await ld.updateContext('user', `user-${id}`, { id });
});
