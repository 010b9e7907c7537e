import type { StatusEnum } from '#/wire/src/care-plan';
import type { Chat } from '../chats/chat';
import { sayLive } from '../chats/publish';
import { sendables } from '../clinician/sendables';
import { send } from '../clinician/speak';
import { refuse } from '../core/refuse';
import { carePlanCard } from './care-plan-card';
import { carePlanOfCase, type KeptCarePlan } from './care-plans';
import { bringResults } from './lab-results';
import { addTasks } from './orders';

interface CarePlanEvent {
  label: string;
  happen(chat: Chat): void;
}

/** What the clinician and the laboratory do in their own time. */
export const carePlanEvents: Record<string, CarePlanEvent> = {
  write: { label: 'The clinician writes the plan', happen: write },
  results: { label: 'The lab results arrive', happen: (chat) => bringResults(planOf(chat)) },
  revise: { label: 'The clinician is revising the plan', happen: (chat) => setStatus(chat, 'draft') },
  release: { label: 'The revised plan is ready', happen: release },
  reopen: {
    label: 'The completed tasks are to be done again',
    happen: (chat) => {
      for (const task of planOf(chat).tasks) task.isDone = false;
    },
  },
  crowd: { label: 'The plan gets 300 tasks', happen: (chat) => addTasks(planOf(chat), manyTasks) },
};

const manyTasks = Array.from({ length: 300 }, (_, index) => ({
  subject: `Day ${index + 1}: do your exercises`,
  details: 'Ten minutes are enough.',
  tags: ['Exercise'],
}));

function write(chat: Chat): void {
  const card = sendables.find(({ name }) => name === 'care-plan');
  if (card) send(chat, card);
}

/** The member was told to wait for word in the chat. */
function release(chat: Chat): void {
  setStatus(chat, 'active');
  sayLive(chat, [carePlanCard]);
}

function setStatus(chat: Chat, status: StatusEnum): void {
  planOf(chat).status = status;
  chat.carePlanStatus = status;
}

function planOf({ caseId }: Chat): KeptCarePlan {
  return carePlanOfCase(caseId) ?? refuse(404, 'no_care_plan');
}
