/** One of Ana's chats, and her child. */
export const CHAT = 'chat-intake-under-way';
export const MEMBER = 'leo';
