import { useDispatch, useSelector } from 'react-redux';
import type { ProfileQuestion } from '#/wire/src/profile';
import { getValue, type StateWithMeFormCache } from './me-form-cache';
import { setLocalValue } from './me-form-cache-actions';

/** The answer as it stands on this phone. One that was emptied stays empty. */
export function answerOf({ meFormCache }: StateWithMeFormCache, memberId: string, question: ProfileQuestion): unknown {
  const cached = getValue(meFormCache, memberId, question.id);
  return cached === undefined ? question.value : cached;
}

/** Binds a row to its own answer: no other edit redraws it. `object` names what is edited, for analytics. */
export function useAnswer(memberId: string, question: ProfileQuestion, object: string | undefined) {
  const dispatch = useDispatch();
  const value = useSelector((state: StateWithMeFormCache) => answerOf(state, memberId, question));
  const onValueChange = (changed: unknown) => {
    const answer = { value: changed, invalidate_previous: true };
    const cdmParams = question.answer_request?.cdm_params;
    dispatch(setLocalValue({ memberId, questionId: question.id, answer, object, cdmParams }));
  };
  return { value, onValueChange };
}
