import { ProviderType } from '#/wire/src/chat';
import { answerOn, CARE_TEAM_TOPICS, isTopic, questionOn } from '../answers/topics';
import { ask, type Sendable, words } from '../sendable';

/** What the care team answers. Support looks after everything else. */
export const careTeamMenu: Sendable = {
  name: 'care-team-topics',
  label: 'What the care team can answer, as buttons',
  say: (chat) => [
    words('I can answer these:', ProviderType.CT),
    ask({
      subtype: 'button',
      data: {
        options: [
          ...CARE_TEAM_TOPICS.map((id) => ({ value: id, display: questionOn(chat, id) })),
          { value: 'support', display: 'Something else', secondary: true },
        ],
      },
    }),
  ],
  hear: (chat, { data }) =>
    isTopic(data?.value) ? answerOn(chat, data.value).map((said) => ({ ...said, provider_type: ProviderType.CT })) : [],
};
