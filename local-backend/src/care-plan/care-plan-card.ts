import { say } from '../chats/say';

const UPDATE = 'carePlan.care_plan_message.care_plan_update';

/** Tells the member in the chat that the plan was written, and opens the chat's page for it. */
export const carePlanCard = say({
  type: 'care_plan_widget',
  data: { title: `${UPDATE}.title`, icon: `${UPDATE}.svg`, button: { code: `${UPDATE}.button` } },
});
