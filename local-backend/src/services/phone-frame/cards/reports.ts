/*
 * Offers one report that shows four types of result card in a single message. The cards are built
 * once, when the module is loaded, and `say` wraps the same array in a `results` message each
 * time.
 */
import type { CardEntry } from '#/wire/src/messages/results';
import { say } from '../../../chats/say';
import type { Sendable } from '../../../clinician/sendable';
import { plain } from '../../../interviews/results/results';
import { pictures } from '../../content/pictures';

/**
 * The empty line parts the first paragraph from the list, and each “- ” has to begin a line of its
 * own to count as a list item.
 */
const staysHome =
  'Stay at home until the fever has been gone for a day.\n\n- Test today, and again in two days\n' +
  '- Rest, and drink enough\n- Call 911 if breathing gets hard';

/**
 * The SVG is percent-encoded because a bare “#” in it would end the data address early. If the
 * picture is missing, the address just has nothing after the comma.
 */
const cards: CardEntry[] = [
  {
    type: 'single_condition',
    header: 'Your clinician thinks it is',
    data: { name: 'A **viral infection**', condition_id: 'viral_infection' },
  },
  {
    type: 'icon',
    header: 'It may come with',
    data: {
      title: 'Seasonal allergy',
      name: 'Common at this time of year',
      card_icon: `data:image/svg+xml,${encodeURIComponent(pictures.seasonal_allergy?.svg ?? '')}`,
      condition_id: 'seasonal_allergy',
    },
  },
  {
    type: 'tamsic_result',
    header: 'About COVID-19',
    data: {
      value: {
        card_title: plain('Take a test'),
        short_description: plain('Your symptoms fit COVID-19, and a home test can tell.'),
        title: plain('Take a test, and stay at home'),
        long_description: plain(staysHome),
        card_icon: 'CovidStartAssesment',
        actionText: 'See what to do',
        risk: 'medium',
      },
    },
  },
  {
    type: 'image',
    data: {
      value: {
        card_title: 'Protect those around you',
        short_description: 'Small habits keep a virus from going round at home.',
        title: 'Protect those around you',
        long_description: 'Open the windows often, wash your hands, and keep your own towel and cup.',
        compact_header: 'At home',
        action_text: 'Read more',
        action_id: 'covid_info',
        card_icon: 'assessment.card',
        header_image: { type: 'appPics', value: 'assessment.header' },
      },
    },
  },
];

/**
 * `satisfies` checks the shape but keeps the exact type, so callers can see that `say` needs no
 * chat.
 */
export const clinicianReport = {
  name: 'report',
  label: 'A report with all kinds of cards',
  // The id in `data` is the `condition_id` of the first card; change them together.
  say: () => [
    say({
      type: 'results',
      cards,
      data: { value: [{ id: 'viral_infection' }] },
      irr_title: 'Your report',
    }),
  ],
} satisfies Sendable;
