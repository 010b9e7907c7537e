import type { ChatRecord } from '../store/chats/process-case';
import { findNews, findUpcomingVisits } from './find-upcoming-visits';

const NOW = Date.parse('2026-03-11T10:00:00Z');
const chat = (_id: string, inMinutes?: number, more: Partial<ChatRecord> = {}): ChatRecord => ({
  _id,
  scheduled_appointment:
    inMinutes === undefined ? undefined : { appointment: { startTime: String(NOW / 1000 + inMinutes * 60) } },
  ...more,
});
const found = (chats: ChatRecord[], isDueOnly?: boolean) =>
  findUpcomingVisits(chats, NOW, isDueOnly).map(({ chatId }) => chatId);

test('the next visits are listed, the earliest first; one that was missed stays for a day, and takes no room from them', () => {
  const chats = [
    chat('later', 90),
    chat('due', -5),
    chat('none'),
    chat('late', -45),
    chat('joined', -5, { zelkmdStatus: 'in_progress' }),
    chat('over', -25 * 60),
    chat('hidden', 5, { isHidden: true }),
  ];
  expect(found(chats)).toEqual(['due', 'later', 'late']);
  expect(found([...chats, chat('last', 120)])).toEqual(['due', 'later', 'last']);
});

test('those whose time has come can be had alone', () => {
  expect(found([chat('ahead', 60), chat('due', 5), chat('late', -45)], true)).toEqual(['due', 'late']);
});

test('each member’s newest chat with something unread from a clinician is news, however many there are', () => {
  const unread = (_id: string, memberId: string, timestamp?: number, more: Partial<ChatRecord> = {}) =>
    chat(_id, undefined, {
      memberId,
      zelkmdStatus: 'closed',
      unreadCount: 1,
      lastMessage: timestamp === undefined ? undefined : { _id, type: 'text', timestamp },
      ...more,
    });
  const chats = [
    unread('newest', 'leo', 3),
    unread('undated', 'leo'),
    unread('older', 'leo', 2),
    unread('read', 'leo', 4, { unreadCount: 0 }),
    unread('interview', 'leo', 5, { zelkmdStatus: 'none' }),
    unread('care team', 'zoe', 1, { zelkmdStatus: undefined, type: 'care_team' }),
  ];
  expect(findNews(chats).map(({ _id }) => _id)).toEqual(['newest', 'care team']);
});
