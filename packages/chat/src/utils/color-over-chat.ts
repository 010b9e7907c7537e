import { Color, type ColorName } from '#/zelkui/src/color';
import { hasLightChat } from '#/zelkui/src/style/has-light-chat';

export const chatGround = (): ColorName => (hasLightChat() ? Color.BackgroundIrr : Color.BackgroundChat);

/** The colour of what stands directly on the chat's ground: the given one on light ground, and white on any other. */
export function colorOverChat(onLight: ColorName = Color.TextGeneral): ColorName {
  return hasLightChat() ? onLight : Color.TextOverChat;
}
