import { type ReactElement, useMemo, useState } from 'react';
import { View } from 'react-native';
import { TamsicLabsMapBanner } from '#/chat/src/chat-messages/results/tamsic/tamsic-labs-map-banner';
import { serviceNow } from '#/utils/src/dates/service-time';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { ListWithSeperator } from '#/zelkui/src/list-with-seperator/list-with-seperator';
import type { ListedChat } from '../../store/chats/listed-chat';
import type { RemoveChat } from '../use-removal';
import { ChatListItem } from './chat-list-item';
import { getDateText } from './row-rules';

/** Stands among the chats. */
interface BannerRow {
  _id: string;
  type: 'banner';
  data: { type: 'TamsicLabsMapBanner' };
}

interface ChatRowsListProps {
  chats: Array<ListedChat | BannerRow>;
  onRemoveItem: RemoveChat;
  /** Stands under the last row, and scrolls with it. */
  footer?: ReactElement;
}

/** One row a chat, of which one at a time is swiped open. Rows go by the chat's id, so that none inherits another's state. */
export function ChatRowsList({ chats, onRemoveItem, footer }: ChatRowsListProps) {
  const hasVisitLayout = useLaunchdarklyBoolean('enable-visit-intake-chats-tab', false);
  const canDeleteVisits = useLaunchdarklyBoolean('enable-chats-tab-delete-visit-intake-button', false);
  const [openedId, setOpenedId] = useState<string>();
  const rows = useMemo(() => chats.map((chat) => ({ id: chat._id, chat })), [chats]);
  return (
    <ListWithSeperator
      data={rows}
      style={{ flex: 1 }}
      renderListFooterComponent={footer}
      renderRow={({ item: { id, chat }, index }) => (
        <View testID={`chatListItem.${index}`}>
          {'data' in chat ? (
            <TamsicLabsMapBanner />
          ) : (
            <ChatListItem
              {...{ chat, hasVisitLayout, canDeleteVisits }}
              dateText={getDateText(chat, hasVisitLayout, new Date(serviceNow()))}
              isOpen={id === openedId}
              onSwipeItem={setOpenedId}
              onRemove={onRemoveItem}
            />
          )}
        </View>
      )}
    />
  );
}
