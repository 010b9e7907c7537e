import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { AnswerArea } from '../../chat-infra/chat-footer/chat-footer-view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { getReopenKey } from '../../chat-infra/messages/registry';
import { isFooterMessage } from '../../chat-infra/messages/screen-message';
import { TAP_TO_RESPOND, UICanvasTypes, UIFooterTypes } from '../../constants';
import { OptionButton, OptionColumn } from '../question/footers/option-button';

/** The ways back to what was asked and not answered yet. */
export const openAgain: MessageType = {
  footer: { [UIFooterTypes.OPEN_AGAIN]: OpenAgain },
  canvas: { [UICanvasTypes.STILL_OPEN]: observer(StillOpen) },
};

/** Leads to a screen that the member closed without answering. */
function OpenAgain({ titleKey, onOpen }: Pick<InputAreaProps<typeof UIFooterTypes.OPEN_AGAIN>, 'titleKey' | 'onOpen'>) {
  const title = titleKey ? Container.getInstance(Ids.Content).getString(titleKey, '') : '';
  return (
    <OptionColumn>
      <OptionButton title={title} onPress={onOpen} testID={TAP_TO_RESPOND} />
    </OptionColumn>
  );
}

/** In the conversation itself, while something else stands below it. */
function StillOpen(props: BubbleProps<typeof UICanvasTypes.STILL_OPEN>) {
  const { question, footerModel, chatId, onAnswer } = props;
  if (footerModel.footerMessage?._id === question._id) return null;
  return (
    <View style={styles.area}>
      {isFooterMessage(question) ? (
        <AnswerArea
          {...question}
          chatId={chatId}
          patientId={props.getChatSessionData().memberId}
          onAnswer={onAnswer}
          onStartNewChat={footerModel.onStartNewChat}
          disableAutofocus
        />
      ) : (
        <OpenAgain titleKey={getReopenKey(question)} onOpen={() => footerModel.openAgain(question)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
