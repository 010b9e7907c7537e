import type { ChatIconMessage, TextNoteMessage, WarningMessage } from '#/wire/src/messages/notices';
import type { PrimaryCareButtonMessage } from '#/wire/src/messages/primary-care-button';
import type { Said } from './script';

/** A line that belongs to neither side; `{{localTime}}` is filled in by the app. */
export function note(subtype: 'note' | 'divider' | 'oval', text: string): Said {
  return { type: 'text_note', subtype, data: { text } } satisfies TextNoteMessage;
}

/** One of the kit's icons. */
export function icon(name: string): Said {
  return { type: 'chat_icon', data: { name } } satisfies ChatIconMessage;
}

export function warning(title: string, body: string): Said {
  return { type: 'warning', data: { title, body } } satisfies WarningMessage;
}

export function primaryCareButton(): Said {
  const key = 'chat.primary_care_button';
  return {
    type: 'primary_care_button',
    data: { title: `${key}.title`, icon: `${key}.icon`, button: { code: `${key}.action` } },
  } satisfies PrimaryCareButtonMessage;
}
