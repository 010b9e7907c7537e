import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** What the member has pressed did not reach the doctor service, and stays for another try. */
export async function tellActionFailed(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  await raiseAlert({
    title: content.getString('chat.action_failed.title', ''),
    message: content.getString('chat.action_failed.body'),
  });
}
