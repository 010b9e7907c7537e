import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Attachment, TextMessage } from '#/wire/src/messages/text';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes, VIRTUAL_DOCTOR } from '../../constants';
import { textOf } from '../../utils/content-text';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.TEXT]: {
      text: string | undefined;
      /** By a clinician, the care team, support or the member: it is no Markdown. */
      isTyped?: boolean;
      attachment?: Attachment;
      attachmentTitle?: string;
    };
  }
}

export function textConverter(message: TextMessage): ScreenMessage[] {
  const { data, contentful, context, source, question_info, base_message } = message;
  const content = Container.getInstance(Ids.Content);
  if (source === VIRTUAL_DOCTOR || question_info?.question_source === VIRTUAL_DOCTOR) {
    const typed = textOf(data?.text);
    return [
      convertBase(message, {
        type: UICanvasTypes.TEXT,
        text: typed ?? content.formatStringEx(data?.text, context),
        isTyped: typed !== undefined,
        attachment: base_message?.type === 'attachment' ? base_message : undefined,
        attachmentTitle: contentful?.attachment_title,
        shouldScrollToStart: message.should_scroll_to_start,
      }),
    ];
  }
  const text = content.formatStringEx(contentful?.text || data?.text, context);
  return text?.trim() ? [convertBase(message, { type: UICanvasTypes.TEXT, text })] : [];
}
