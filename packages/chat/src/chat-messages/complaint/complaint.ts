import { titleOf } from '#/common-components/src/search/search-item';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { AnswerRecord } from '../../chat-infra/messages/answer-record';
import type { SideEffect } from '../../chat-infra/messages/message-type';
import type { UISideEffectTypes } from '../../constants';
import { symptomAnswer, symptomName } from '../search-inputs/search-answers';

const NO_FURTHER_COMPLAINT: AnswerRecord = {
  type: 'symptom',
  data: {},
  userInitiated: true,
  userSelection: null,
  hideFooter: true,
  contentful: {},
};

/** Opens the symptom search for a further complaint. The chat waits until one is picked or the search is cancelled. */
export const complaint: SideEffect<typeof UISideEffectTypes.COMPLAINT> = (message, done, onAnswer, chatId) => {
  const answer = (record: AnswerRecord) => {
    done();
    onAnswer(message._id, record);
  };
  NavService.navigate(Routes.SearchDialogs, {
    type: 'symptoms',
    chatId,
    memberId: message.memberId,
    contentContext: message.contentContext,
    isAdditionalComplaint: true,
    closeOnCancel: true,
    onSubmit: (symptom, context) =>
      answer({
        ...symptomAnswer(symptom, message.data),
        userSelection: titleOf(symptom.name) || symptomName(symptom),
        context,
      }),
    onCancel: () => answer({ ...NO_FURTHER_COMPLAINT }),
  });
};
