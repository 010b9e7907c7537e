import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useDraft } from '#/utils/src/chats/use-draft';
import { ZelkMDFooterState } from '#/wire/src/chat';
import { InputArea } from '../input-area';
import { CoreFooterText } from '../text/core-footer-text';
import { type Photo, textAnswer } from '../text/text-answers';
import type { TypedAreaProps } from '../typed-area-props';
import { BannerOuter } from '../zelkmd-buttons/banners';
import { useTitleAction } from './use-title-action';

const MAX_LENGTH = 300;

/** Where the member writes to a clinician, or reads why they can't just now. */
export function FooterZelkMd({
  footerPayload = {},
  listener,
  chatId,
  data,
  disableAutofocus,
  onAnswer,
}: TypedAreaProps) {
  const content = Container.getInstance(Ids.Content);
  const [text, setText] = useDraft(chatId);
  const { isActing, act } = useTitleAction(listener);
  const { state, banner, footer_input, footer_title } = footerPayload;
  const isMessageLeft = state === ZelkMDFooterState.ASYNC_CX_NO_INPUT_FOOTER;
  const title = content.formatStringEx(footer_title?.title_text || banner?.text);
  const action = footer_title?.title_action;
  const strip = (
    <BannerOuter
      icon={footer_title?.title_icon || banner?.icon}
      titleText={title || (isMessageLeft && content.getString('chat.footer.message_left'))}
      buttonText={content.formatStringEx(action?.text)}
      isLoading={isActing}
      onButtonPress={action && (() => void act(action))}
    />
  );
  const isWaiting = isMessageLeft || state === ZelkMDFooterState.WAITING_ROOM_NO_INPUT_FOOTER;
  if (isWaiting || (banner?.text && !footer_input)) return strip;

  const pieces = takeApart(text);
  const submit = (photo?: Photo) => {
    const messages = pieces.filter((piece) => piece.trim() !== '');
    const last = messages.pop() ?? text;
    for (const message of messages) onAnswer(textAnswer(message, true));
    onAnswer(textAnswer(last, true, photo));
    // A photo is offered beside an empty field, and may arrive while the next words are being typed.
    if (text) setText('');
  };

  return (
    <>
      {footer_title && action?.action_payload?.key !== 'live_visit' && strip}
      <InputArea>
        <CoreFooterText
          virtualDoctor
          multiline
          value={text}
          onChangeText={setText}
          onSubmit={submit}
          placeholder={data?.placeholder}
          limit={MAX_LENGTH}
          limitedPart={pieces.find(({ length }) => length > MAX_LENGTH) ?? ''}
          autoFocus={!disableAutofocus}
        />
      </InputArea>
    </>
  );
}

/** A text that is too long for one message goes out in several, each of which ends at a line break. */
function takeApart(text: string): string[] {
  const pieces: string[] = [];
  for (const line of text.split('\n')) {
    const longer = [...pieces.slice(-1), line].join('\n');
    if (longer.length <= MAX_LENGTH) pieces.splice(-1, 1, longer);
    else pieces.push(line);
  }
  return pieces;
}
