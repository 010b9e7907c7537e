import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getIntentIdsFromArray } from '#/utils/src/intents/intents';
import { reformatLinks } from '#/utils/src/links/reformat-links';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import { type UICanvasTypes, ZELK_MESSAGE_MAX_WIDTH } from '../../constants';
import { getToUrlLabelCallback } from './link-labels';
import { MessageStatusIndicator } from './message-status-indicator';

export function Text(props: BubbleProps<typeof UICanvasTypes.TEXT>) {
  const { text, attachmentTitle, isUser, isSameSender, isPreviousMessage, isLastMessage, source, footerModel } = props;
  const isTyped = isUser || props.isTyped;
  const isNew = isLastMessage && !props.skipAnimation;
  const bubble = useRef<View>(null);
  const contentType = props.attachment?.content_type;
  const intentIds = getIntentIdsFromArray(footerModel.chatEngine.initChatData?.selected_intents);
  const labelLink = useMemo(() => getToUrlLabelCallback(contentType, attachmentTitle), [contentType, attachmentTitle]);
  const shown = useMemo(() => (isTyped ? text : reformatLinks(text, labelLink)), [isTyped, text, labelLink]);

  // Not what the member wrote, nor what was here before.
  const readOut = useEvent(() => {
    if (isNew && !isUser && text)
      Container.getInstance(Ids.AccessibilityManager).readLoadIfNeeded(text, bubble.current);
  });
  useEffect(() => readOut(), []);

  if (!shown) return null;
  return (
    <SpeechBubble
      ref={bubble}
      text={shown}
      writer={isTyped ? 'person' : undefined}
      labelLink={labelLink}
      messageId={props._id}
      linkContentType={contentType}
      selectedIntents={intentIds ? [intentIds] : undefined}
      style={styles.bubble}
      {...{ isUser, isSameSender, isPreviousMessage, source }}
    >
      <MessageStatusIndicator message={props} isUser={isUser} />
    </SpeechBubble>
  );
}

const styles = StyleSheet.create({
  bubble: { maxWidth: ZELK_MESSAGE_MAX_WIDTH },
});
