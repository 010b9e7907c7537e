import { observer } from 'mobx-react-lite';
import { useSelector } from 'react-redux';
import { ChatHeaderTabStatus } from '#/common-components/src/health-chat/chat-route-params';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { formatDate } from '#/utils/src/dates/display-date';
import { forChild } from '#/utils/src/members/for-child';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { inOneLine } from '../chats-tab/visit-chat';
import type { RootState } from '../store/root-reducer';
import { OrderItem, SectionCard, TextAction } from './section-card';

const SHOWN = 3;

/** For a tab whose plan is the account holder's alone: what was ordered for a child stands beside the chat of the visit. */
export const ChildrensVisitsCard = observer(function ChildrensVisitsCard() {
  const { byId, order } = useSelector(({ chatsNew }: RootState) => chatsNew);
  const visits = [...new Set(order)]
    .flatMap((id) => byId[id] ?? [])
    .filter(({ zelkmdStatus, isHidden, memberId }) => zelkmdStatus === 'closed' && !isHidden && forChild(memberId))
    .slice(0, SHOWN);
  if (!visits.length) return null;

  const content = Container.getInstance(Ids.Content);
  return (
    <SectionCard title={content.getString('care.plan.children.heading')}>
      {visits.map(({ _id: chatId, title, memberId, lastMessage }) => (
        <OrderItem key={chatId} title={title}>
          <Text typo={Typography.BodyMobile}>
            {inOneLine(forChild(memberId), !!lastMessage?.timestamp && formatDate(new Date(lastMessage.timestamp)))}
          </Text>
          <TextAction
            title={content.getString('care.plan.children.button')}
            onPress={() => NavService.navigate(Routes.AppChat, { chatId, defaultTab: ChatHeaderTabStatus.CARE_PLAN })}
          />
        </OrderItem>
      ))}
    </SectionCard>
  );
});
