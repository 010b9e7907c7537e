import type { ChatRecord } from '../store/chats/process-case';
import { findUpcomingVisits } from './find-upcoming-visits';

const NOW = Date.parse('2026-03-11T10:00:00Z');
const chat = (_id: string, inMinutes?: number, more: Partial<ChatRecord> = {}): ChatRecord => ({
  _id,
  scheduled_appointment:
    inMinutes === undefined ? undefined : { appointment: { startTime: String(NOW / 1000 + inMinutes * 60) } },
  ...more,
});
const found = (chats: ChatRecord[], memberId?: string) =>
  findUpcomingVisits(chats, NOW, memberId).map(({ chatId }) => chatId);

test('the visits that lie ahead are listed, the earliest first, and for a day also one whose time has passed', () => {
  const chats = [
    chat('later', 90),
    chat('none'),
    chat('late', -45),
    chat('joined', -5, { zelkmdStatus: 'in_progress' }),
    chat('over', -25 * 60),
    chat('hidden', 5, { isHidden: true }),
  ];
  expect(found(chats)).toEqual(['late', 'later']);
});

test('while a child is active, only the child’s are', () => {
  const chats = [chat('ana', 5, { memberId: 'ana-member' }), chat('leo', 9, { memberId: 'leo' })];
  expect([found(chats), found(chats, 'leo')]).toEqual([['ana', 'leo'], ['leo']]);
});
