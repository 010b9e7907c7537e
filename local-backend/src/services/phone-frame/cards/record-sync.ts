/*
 * Starts an import of records from within the chat and hands the job's id to a widget that can
 * follow it. The stage of the chat links sending and answering: it is set when the widget is sent
 * and set back by the first answer. A second variant lets a timer break the job off.
 */
import { CurrentStage } from '#/wire/src/messages/sync-widget';
import type { Chat } from '../../../chats/chat';
import { type Said, say } from '../../../chats/say';
import { told } from '../../../chats/wording';
import { type Sendable, words } from '../../../clinician/sendable';
import { clock } from '../../../core/clock';
import { breakOff, type SyncJob, startSyncJob } from '../../patient/sync-jobs';
import { script } from './lines';

/**
 * A whole import has 24 records at 250 each, 6000 on the clock, so this falls about halfway.
 */
const BREAKS_OFF_AFTER = 3000;

export const recordSync: Sendable = {
  name: 'record-sync',
  label: 'Import of the hospital’s records',
  say: (chat) => follow(chat, startSyncJob(chat)),
  hear(chat, answer) {
    // A repeated answer finds the stage already changed and gets no second reply.
    if (chat.stage !== CurrentStage.MEDICAL_HISTORY_SYNC) return [];
    chat.stage = CurrentStage.ZelkMD_DIALOG;
    // Not every answer has a status; one without it is treated like a failed import.
    const hasSucceeded = 'status' in answer && answer.status === 'success';
    const text = hasSucceeded ? 'Thank you, I can see your records now.' : 'No matter. We can go on without them.';
    return [words(text)];
  },
};

export const brokenRecordSync: Sendable = {
  name: 'record-sync-broken',
  label: 'Import of records that breaks off',
  say(chat) {
    const job = startSyncJob(chat);
    clock.after(BREAKS_OFF_AFTER, () => breakOff(job));
    return follow(chat, job);
  },
  hear: recordSync.hear,
};

function follow(chat: Chat, { id }: SyncJob): Said[] {
  chat.stage = CurrentStage.MEDICAL_HISTORY_SYNC;
  return [
    words(told(chat, script.fetchRecords)),
    say({ type: 'sync_widget', data: { options: [{ valueHandler: { data: { sfJobId: id } } }] } }),
  ];
}
