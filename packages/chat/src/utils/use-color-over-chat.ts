import { useTheme } from 'styled-components/native';
import { Color, type ColorName } from '#/zelkui/src/color';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';

/** The colour of what stands directly on the chat's ground: the given one on white, and white on any other. */
export function useColorOverChat(onWhite: ColorName = Color.TextGeneral): ColorName {
  return hasWhiteChat(useTheme()) ? onWhite : Color.TextOverChat;
}
