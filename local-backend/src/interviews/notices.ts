import { type Said, say } from '../chats/say';

/** A line that belongs to neither side; `{{localTime}}` is filled in by the app. */
export function note(subtype: 'note' | 'divider' | 'oval', text: string): Said {
  return say({ type: 'text_note', subtype, data: { text } });
}

/** One of the kit's icons. */
export function icon(name: string): Said {
  return say({ type: 'chat_icon', data: { name } });
}

export function warning(title: string, body: string): Said {
  return say({ type: 'warning', data: { title, body } });
}

export function primaryCareButton(): Said {
  const key = 'chat.primary_care_button';
  return say({
    type: 'primary_care_button',
    data: { title: `${key}.title`, icon: `${key}.icon`, button: { code: `${key}.action` } },
  });
}
