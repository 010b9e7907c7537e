/*
 * Builds three result cards for the chat, each with a short description and a long text in
 * Markdown. Two of them wrap their texts in objects with a type, and the third passes bare
 * strings. Small helpers make the message, the wrapped texts and the pictures. None of the cards
 * handles an answer.
 */
import { ActionCardTypes, type ServerText } from '#/wire/src/chat';
import type { ActionCardMessage } from '#/wire/src/messages/action-card';
import { type Said, say } from '../../../chats/say';
import { told } from '../../../chats/wording';
import type { Sendable } from '../../../clinician/sendable';
import { script } from './lines';

/**
 * The empty lines belong to the text: they set the list apart from the paragraphs around it.
 */
const HOME_CARE = `**At home**

- Rest, and drink plenty.
- Stay away from others until you have felt better for a day, without a fever.
- Wear a mask around other people for five more days.

**Call 911** if breathing gets hard, your chest hurts, or you feel confused.`;

/**
 * This text is the same for every patient. Only the short description of its card is worded
 * differently for the parent of a child.
 */
const FOLLOW_UP = `Your symptoms have not eased as quickly as we would like. Most people still recover at home.

**For the next two days**

- Take your temperature in the morning and in the evening.
- Write to us if it rises above 102 °F, or if the cough keeps you awake.

**Call 911** if breathing gets hard or your chest hurts.`;

const BRONCHITIS = `After a cold, the airways can stay irritated for up to three weeks. Antibiotics don’t help with that.

**What does help**

- Warm drinks, and honey for anybody over one year of age
- Moist air at night
- Keeping away from smoke

Write to us if you cough up blood, get a fever, or still cough after three weeks.`;

/**
 * The chat isn't looked at, so the card reads the same whoever the patient is.
 */
export const covidResultCard: Sendable = {
  name: 'covid-result',
  label: 'Card: COVID-19 result',
  say: () =>
    card(ActionCardTypes.COVID_ASSESSMENT_RESULT, {
      title: text('COVID-19 at home'),
      card_title: text('It may be COVID-19'),
      short_description: text('Your symptoms are mild. Most people like you get well at home within a week.'),
      long_description: text(HOME_CARE),
      action_text: text('See what to do'),
      ...pictures(),
    }),
};

/**
 * The risk group is written down here and not worked out from answers. Its label and its colour
 * are two separate fields, so whoever changes one has to change the other with it.
 */
export const followUpCard: Sendable = {
  name: 'follow-up-result',
  label: 'Card: follow-up with a risk group',
  say: (chat) =>
    card(ActionCardTypes.ASSESSMENT_FOLLOWUP_RESULT, {
      title: text('Your follow-up'),
      card_title: text('How you are doing today'),
      short_description: text(told(chat, script.notEased)),
      long_description: text(FOLLOW_UP),
      action_text: text('See what to watch for'),
      risk_group: text('Medium risk'),
      risk_group_color: text('#FFD88A'),
    }),
};

/**
 * The texts go in without text() around them, and the condition is named by an id in place of a
 * title.
 */
export const subAcuteCard: Sendable = {
  name: 'sub-acute-result',
  label: 'Card: a condition that lingers',
  say: () =>
    card(ActionCardTypes.SUB_ACUTE_RESULT, {
      condition_content: 'acute_bronchitis',
      short_description: 'A cough that stays after a cold. It is tiring, but it nearly always passes by itself.',
      long_description: BRONCHITIS,
      action_text: 'Read what helps',
      ...pictures(),
    }),
};

/**
 * The single message comes in a list because that is what say returns; other sendables put several
 * into it.
 */
function card(subtype: ActionCardTypes, data: ActionCardMessage['data']): Said[] {
  return [say({ type: 'action_card', subtype, data })];
}

/**
 * The type tells plain words apart from other values, such as the appPic of the pictures.
 */
function text(value: string): ServerText {
  return { type: 'text', value };
}

/**
 * Two of the cards spread this into their data, and the follow-up goes without pictures. The
 * values are keys, not addresses.
 */
function pictures() {
  return {
    card_image: { type: 'appPic', value: 'assessment.card' },
    header_image: { type: 'appPic', value: 'assessment.header' },
  };
}
