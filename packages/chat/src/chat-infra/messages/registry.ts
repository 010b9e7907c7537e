import type { TextKey } from '#/services/src/contracts/text-keys';
import { toCamelCase } from '#/utils/src/text/to-camel-case';
import type { CanvasType, FooterType, SideEffectType } from '../../constants';
import type { Bubbles, Converter, InputAreas, MessageType, SideEffectChat, SideEffects } from './message-type';
import { isFooterMessage, type MessageOf, type ScreenMessage } from './screen-message';

const converters = new Map<string, Converter>();
const bubbles: Bubbles = {};
const inputAreas: InputAreas = {};
const sideEffects: SideEffects = {};
/** Content keys of what leads back to them. */
const reopened = new Map<string, TextKey>();

/** Makes message types known to every chat. Of two parts for the same type the later one holds. */
export function registerMessageTypes(entries: Record<string, MessageType>): void {
  for (const [key, entry] of Object.entries(entries)) {
    if (entry.converter) converters.set(key, entry.converter);
    for (const [type, converter] of Object.entries(entry.converters ?? {})) converters.set(type, converter);
    Object.assign(bubbles, entry.canvas);
    Object.assign(inputAreas, entry.footer);
    Object.assign(sideEffects, entry.sideEffect);
    const { canReopen, reopenKey = 'chat_screen.tapToRespond' } = entry;
    if (canReopen) for (const type of Object.keys(entry.sideEffect ?? {})) reopened.set(type, reopenKey);
  }
}

/** The server names most types in snake case: "info_card" is the entry `infoCard`. */
export function getConverter(serverType: string): Converter | undefined {
  return converters.get(serverType) ?? converters.get(toCamelCase(serverType));
}

export function getMessageComponent<Type extends CanvasType>(type: Type): Bubbles[Type] {
  return bubbles[type];
}

export function getFooterComponent<Type extends FooterType>(type: Type): InputAreas[Type] {
  return inputAreas[type];
}

export function hasSideEffect(type: SideEffectType): boolean {
  return type in sideEffects;
}

/** Whether the message asks something in a place of its own: below the conversation, or on a screen over it. */
export function isAskedElsewhere(message: ScreenMessage): boolean {
  return isFooterMessage(message) || reopened.has(message.type);
}

export function getReopenKey({ type }: ScreenMessage): TextKey | undefined {
  return reopened.get(type);
}

export async function runSideEffect<Type extends SideEffectType>(
  message: MessageOf<Type>,
  ...chat: SideEffectChat
): Promise<void> {
  const type: Type = message.type;
  await sideEffects[type]?.(message, ...chat);
}
