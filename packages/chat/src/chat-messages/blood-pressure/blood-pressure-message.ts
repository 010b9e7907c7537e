import { openBloodPressureSheet } from '#/common-components/src/blood-pressure/open-blood-pressure-sheet';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { bloodPressureConverter } from './blood-pressure-converter';

/** Asks for readings in a sheet. Closed before the form is finished, the message stays unanswered. */
export const bloodPressure: MessageType = {
  converter: bloodPressureConverter,
  canReopen: true,
  sideEffect: {
    [UISideEffectTypes.BLOOD_PRESSURE]: ({ _id, data, member_id }, done, onAnswer) => {
      const { memberId = member_id, chiefCaseId: caseId } = data;
      const form = { data, allFieldsOptional: true, memberId, caseId, askedBy: _id };
      const finished = openBloodPressureSheet(form);
      done();
      return finished.then(
        (measurements) => onAnswer(_id, { type: NetworkMessageTypes.ANSWER, data: { done: true, measurements } }),
        () => undefined,
      );
    },
  },
};
