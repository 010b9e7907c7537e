import { type ReactNode, useEffect, useState } from 'react';
import { askForChildConsents } from '#/common-components/src/consent/ask-for-child-consents';
import type { ChatRouteParams } from '#/common-components/src/health-chat/chat-route-params';
import { Screen } from '#/common-components/src/screen/screen';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type DependentMember, memberProvider } from '#/utils/src/members/member-provider';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';

const log = createLogger('app/src/chat/after-child-consents');

/** A new chat in which a child's visit begins. Parents who closed the consents when they added the child are asked again. */
export function AfterChildConsents({ chat, children }: { chat: ChatRouteParams; children: ReactNode }) {
  const leave = useLeaveOwnRoute();
  const [child] = useState(() => newPatientOf(chat));
  const [progress, setProgress] = useState<'asking' | 'failed' | 'signed'>(child ? 'asking' : 'signed');
  const ask = useEvent(async () => {
    if (!child) return;
    setProgress('asking');
    try {
      if (await askForChildConsents(child.id, child.age)) setProgress('signed');
      else leave();
    } catch (error) {
      log.error('The consents for a child were not asked for', error);
      setProgress('failed');
    }
  });
  useEffect(() => void ask(), []);
  if (progress === 'signed') return children;
  return (
    <Screen invert renderHeader={() => <Header invert showBack />}>
      {progress === 'failed' && <FailedState onRetry={ask} />}
    </Screen>
  );
}

/** Where children are added in a chat, that one asks for everything. */
function newPatientOf({ chatId, initChatData }: ChatRouteParams): DependentMember | undefined {
  const { member_id: memberId } = initChatData ?? {};
  if (chatId || !memberId || getEditionRules().childRecords === 'parents') return undefined;
  const member = memberProvider.getMemberById(memberId);
  return member?.is_main_member ? undefined : member;
}
