import { type ReactNode, useEffect, useState } from 'react';
import { askForChildConsents } from '#/common-components/src/consent/ask-for-child-consents';
import type { ChatRouteParams } from '#/common-components/src/health-chat/chat-route-params';
import { Screen } from '#/common-components/src/screen/screen';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { DependentMember } from '#/utils/src/members/member-provider';
import { memberProvider } from '#/utils/src/members/member-provider';

const log = createLogger('app/src/chat/after-child-consents');

/** A new chat in which a child's visit begins. Parents who closed the consents when they added the child are asked again. */
export function AfterChildConsents({ chat, children }: { chat: ChatRouteParams; children: ReactNode }) {
  const leave = useLeaveOwnRoute();
  const [child] = useState(() => newPatientOf(chat));
  const [isSettled, setSettled] = useState(!child);
  const ask = useEvent(async () => {
    if (!child) return;
    const hasSigned = await askForChildConsents(child.id, child.age);
    if (hasSigned) setSettled(true);
    else leave();
  });
  useEffect(() => {
    ask().catch((error) => {
      log.error('The consents for a child were not asked for', error);
      setSettled(true);
    });
  }, []);
  return isSettled ? children : <Screen invert />;
}

/** Where children are added in a chat, that one asks for everything. */
function newPatientOf({ chatId, initChatData }: ChatRouteParams): DependentMember | undefined {
  const { member_id: memberId } = initChatData ?? {};
  if (chatId || !memberId || getEditionRules().childRecords === 'parents') return undefined;
  const member = memberProvider.getMemberById(memberId);
  return member?.is_main_member ? undefined : member;
}
