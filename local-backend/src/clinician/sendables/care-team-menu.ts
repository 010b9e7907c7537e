/*
 * Offers the care team's topics as buttons and answers the one that was chosen. The buttons carry
 * topic ids as their values, and hear uses the same ids to find the answer, so both sides have to
 * agree on them.
 */
import { ProviderType } from '#/wire/src/chat';
import { WHO_ANSWERS } from '../../catalogue/cares';
import { told } from '../../chats/wording';
import { answerOn, isTopic, questionOn, SOMETHING_ELSE, type TopicId } from '../answers/topics';
import { CARE_TEAM } from '../lines';
import { advice, type Sendable, words } from '../sendable';
import { CAN_ANSWER, menu } from './topic-menu';

/** What the care team's own footer promises: bills, insurance, prescriptions and tests. The app hides more of them in a list. */
const ANSWERED: TopicId[] = ['sideEffects', 'payment', 'insurance', 'renewal', 'results'];

export const careTeamMenu: Sendable = {
  name: 'care-team-topics',
  label: 'What the care team can answer, as buttons',
  say: (chat) => [
    words(CAN_ANSWER, ProviderType.CT),
    menu([
      ...ANSWERED.map((id) => ({ value: id, display: questionOn(chat, id) })),
      { value: SOMETHING_ELSE, display: 'Something else', secondary: true },
    ]),
  ],
  hear(chat, { data }) {
    const whoAnswers = `${CARE_TEAM.medicine}\n\n${told(chat, WHO_ANSWERS)}`;
    // Whatever isn't a topic gets the list of who answers what.
    const said = isTopic(data?.value) ? answerOn(chat, data.value) : [advice(whoAnswers)];
    // Set on every message, since advice without a provider type speaks as the doctor.
    return said.map((message) => ({ ...message, provider_type: ProviderType.CT }));
  },
};
