import { get, patch, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { FooterPayload } from '#/wire/src/chat';

/** Payload of a pressed control, or the key of what has been paid. */
type Action = Record<string, unknown>;

/** What the doctor service offers below a conversation. Chat ids go plain here. */
export const footers = {
  getZelkMDFooterPayload: (chatId: string) => get<FooterPayload>(path`/api/v2/chats/${chatId}/zelkmd_footer/payload`),

  postZelkMDFooterAction: (chatId: string, action: Action) =>
    post<FooterPayload | undefined>(path`/api/v2/chats/${chatId}/zelkmd_footer/action`, action),

  refreshZelkMDFooter: (chatId: string, current_state: string) =>
    post<FooterPayload>(path`/api/v2/chats/${chatId}/zelkmd_footer/refresh`, { current_state }),

  getZelkMDFooterPayloadV2: (chatId: string) => get<FooterPayload>('/api/v2/zelkmd_footer', { params: { chatId } }),

  sendZelkMDFooterActionV2: (chatId: string, action: Action) =>
    patch<FooterPayload | undefined>('/api/v2/zelkmd_footer/action', action, { params: { chatId } }),

  getFooterPayload: (chatId: string) => get<FooterPayload>('/api/v2/footer', { params: { chatId } }),

  sendFooterAction: (chatId: string, action: Action) =>
    post<void>('/api/v2/footer/action', { action }, { params: { chatId } }),
};
