import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { getStatus } from '#/http-client/src/get-status';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { atMost } from '#/utils/src/async/at-most';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { FamilyInstance } from '#/wire/src/profile';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { FLUSH_PATIENCE, replaceAnswers, whenFlushed } from '../form-cache/flush-me-cache';
import { addQuestions, flush } from '../form-cache/me-form-cache-actions';
import type { GroupEditorParams } from '../me-screens';
import { objectNameOf, questionsOf } from '../profile-utils/read-group';
import { addEntry, removeEntry } from './change-group';

const log = createLogger('me/src/group-editor/use-group-editor');

/** What the editor does. Each action ends the screen, so only one runs, however often it is pressed. */
export function useGroupEditor(props: GroupEditorParams & ComponentWithActivityProps) {
  const { group, memberId = '', onUpdate, onUpdateReview, onDoneOverride } = props;
  const dispatch = useDispatch();
  const leave = useLeaveOwnRoute();
  const isBusy = useRef(false);
  const object = objectNameOf(group);
  const flushForm = () => void dispatch(flush(object));

  useEffect(() => () => void dispatch(flush(object)), [dispatch, object]);

  /** `request` may fail for the member to see. What the caller does `afterwards` is not the editor's failure. */
  async function run<Result>(failure: string, request: () => Promise<Result>, afterwards: (result: Result) => unknown) {
    if (isBusy.current) return;
    isBusy.current = true;
    const isSameSession = inThisSession();
    props.showActivity();
    let result: Result;
    try {
      result = await request();
    } catch (error) {
      log.error(failure, error);
      isBusy.current = false;
      if (isSameSession()) alerts.alert('Error', String(getStatus(error) ?? 'unknown'), [{ text: 'OK' }]);
      return;
    } finally {
      props.hideActivity();
    }
    try {
      if (isSameSession()) await afterwards(result);
    } catch (error) {
      log.error('The screen below did not take the change', error);
      leave();
    }
  }

  return {
    object,
    flushForm,

    done(): void {
      if (!onDoneOverride) {
        leave();
        return;
      }
      // The caller fetches the profile again, and must find the last answer in it.
      flushForm();
      void run(
        'error flushing',
        () => atMost(FLUSH_PATIENCE, whenFlushed()),
        async () => {
          await onDoneOverride();
          // The caller leaves the editor open when the member has gone elsewhere meanwhile.
          isBusy.current = false;
        },
      );
    },

    add(values: unknown[]): void {
      if (!group.add_family_item) {
        leave();
        return;
      }
      void run(
        'error adding family instance',
        () => addEntry(memberId, group, values),
        async (changed) => {
          dispatch(addQuestions(memberId, questionsOf(changed)));
          onUpdate?.(changed);
          leave();
          await onUpdateReview?.();
        },
      );
    },

    remove(instance: FamilyInstance): void {
      if (object) void Container.getInstance(Ids.Analytics).trackButtonPress(`${object}_remove`);
      const request = () => replaceAnswers(memberId, instance.items, () => removeEntry(memberId, group, instance));
      void run('remove error', request, async (changed) => {
        onUpdate?.(changed);
        leave();
        await onUpdateReview?.();
        await onDoneOverride?.();
      });
    },
  };
}
