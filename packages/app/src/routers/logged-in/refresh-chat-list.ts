import { NewestRun } from '#/utils/src/async/newest-run';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { setChats } from '../../actions/chats';
import { mix } from '../../api/mix';
import { dispatch } from '../../store/store-holder';

const runs = new NewestRun();

resetAtLogout(() => runs.drop());

/** Takes the chats from the home page; while that can't be read, the list stays. */
export async function refreshChatList(): Promise<void> {
  const isNewest = runs.start();
  const homepage = await mix.getHomepage();
  if (homepage && isNewest()) dispatch(setChats(homepage.cases));
}
