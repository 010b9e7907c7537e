import type { ServerMessage } from '../chat';

/** Says that the care plan has changed. The title, the icon and the button's `code` are content keys. */
export type CarePlanMessage = ServerMessage<{ title: string; icon?: string; button: { code: string } }>;
