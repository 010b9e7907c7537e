/*
 * Runs website pages through the parser and the rewriter together and compares the path and query
 * that come out. Each row holds the page, the expected path and the expected query, and undefined
 * for both means that the page has no counterpart in the app.
 */
import { cachedParseUrl } from './parsed-url';
import { rewriteUniversalLink } from './rewrite-universal-link';

// A chat query starts afresh, which is why case_id=8 is gone from the my-care row. In
// '/chats/7/more' a third segment makes the id void, so the chats tab is left.
test.each([
  ['/home', 'home', { tab: 'home' }],
  ['/home?search=1', 'search', { tab: 'home', search: '1' }],
  ['/my-care', 'my-care', { tab: 'my-care' }],
  ['/my-care/7?case_id=8', 'launch_chat', { launch_chat: 'true', chat_id: '7' }],
  ['/chats/7/', 'launch_chat', { launch_chat: 'true', chat_id: '7' }],
  ['/cases/8', 'launch_chat', { launch_chat: 'true', case_id: '8' }],
  ['/chats/7/more', 'home', { tab: 'chats' }],
  ['/calls', 'home', { tab: 'chats' }],
  ['/calls/7', 'calls', { streamChatId: '7' }],
  ['/appointments/9?a=b', 'appointments', { appointmentId: '9' }],
  ['/profile?section=membership', 'membership', { tab: 'profile', section: 'membership', landing_page: 'membership' }],
  [
    '/profile?section=payment-method',
    'payment-method',
    { tab: 'profile', section: 'payment-method', payment_screen: 'true' },
  ],
  ['/profile?section=other', 'profile', { tab: 'profile', section: 'other' }],
  ['/pc', 'pc', { primary_care: 'true' }],
  ['/pc?join_appointment=true', 'join_appointment', { primary_care: 'true', join_appointment: 'true' }],
  ['/launch_chat?launch_chat=true&chat_id=7', undefined, undefined],
  ['/', undefined, undefined],
])('%s', (page, path, query) => {
  const rewritten = rewriteUniversalLink(cachedParseUrl(`https://care.example.com${page}`)!, 'app');
  expect([rewritten?.path, rewritten?.url.query]).toEqual([path, query]);
});
