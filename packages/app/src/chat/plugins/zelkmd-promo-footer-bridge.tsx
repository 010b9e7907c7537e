import { useSelector } from 'react-redux';
import {
  ZelkMdPromoFooter,
  type ZelkMdPromoFooterProps,
} from '#/chat/src/chat-messages/results/zelkmd-promo-footer/zelkmd-promo-footer';
import { getActiveChat } from '../../store/chats/chats-selectors';

/** The offer of the doctor service, which announces itself with the chat that is active in the store. */
export function ZelkMdPromoFooterBridge(props: ZelkMdPromoFooterProps) {
  return <ZelkMdPromoFooter {...props} activeChatId={useSelector(getActiveChat) ?? ''} />;
}
