import type { ResultsCallToAction, ResultsOffer, ServerText } from '#/wire/src/chat';
import { MEMBERSHIP_PRICE } from '../../payments/prices';
import type { Complaint } from '../complaint';
import type { Fact } from '../script';

/** Known of whoever uses a partner’s edition, where no membership is offered. */
export const PARTNERS_MEMBER: Fact = 'partners_member';

const source = 'post_results';
const text = (value: string): ServerText => ({ type: 'text', value });

const visit = { value: 'clinician', display: 'Talk to a clinician', source };
const visitButton = { showPromoButton: true, buttonTextString: visit.display };

const promotedVisit: ResultsOffer = {
  ...visit,
  promo_data: {
    ...visitButton,
    showPromoText: true,
    titleString: '**Want to talk it over?**',
    subTitleString: 'A clinician is here day and night.',
  },
  promo_sticker_data: visitButton,
  sticker_data: {
    text: text('**Want to talk it over?**\nA clinician is here day and night.'),
    icon: 'pcChatIcon',
  },
};

/** Where a clinician can only say who else helps, her own words stand above the button. */
function visitForQuestions(says: string): ResultsOffer {
  const subTitleString = 'A clinician answers your questions here at no cost.';
  const titleString = `**${says}**`;
  return {
    ...visit,
    promo_data: { ...visitButton, showPromoText: true, titleString, subTitleString },
    promo_sticker_data: visitButton,
    sticker_data: { text: text(`${titleString}\n${subTitleString}`), icon: 'pcChatIcon' },
  };
}

const visitCard: ResultsOffer = {
  ...visit,
  valueHandler: { type: 'disclaimer', data: 'plexaDisclaimer' },
  promo_data: { icon: 'pcChatIcon', title: text(visit.display), subTitle: text('One visit, now') },
};

const membershipCard: ResultsOffer = {
  value: 'membership',
  display: 'Tell me about the membership',
  source,
  promo_data: {
    icon: 'offerMembershipIcon',
    title: text('The membership'),
    price: text(`$${MEMBERSHIP_PRICE / 100} a month`),
    subTitle: text('Unlimited visits'),
  },
};

const accountCard: ResultsOffer = {
  value: 'account',
  display: 'Keep these results',
  source,
  promo_data: { icon: 'offerAccountIcon', title: text('Keep these results'), subTitle: text('With a free account') },
};

/** These two only inform, or ring: they are never sent back as an answer. */
const asides: ResultsOffer[] = [
  {
    value: 'how_it_works',
    display: 'How a visit works',
    source,
    valueHandler: {
      type: 'popup',
      data: {
        title: text('How a visit works'),
        body: text('A clinician reads your answers and writes to you here. They can prescribe and order tests.'),
        button: text('Got it'),
      },
    },
    promo_data: { icon: 'offerInfoIcon', title: text('How a visit works'), subTitle: text('What to expect') },
  },
  {
    value: 'nurse_line',
    display: 'Call the nurse line',
    source,
    valueHandler: { type: 'dialer', data: text('+12025550143') },
    promo_data: { icon: 'offerCallIcon', title: text('Call the nurse line'), subTitle: text('Free, day and night') },
  },
];

/** What stands below the results of this interview, with what a visit costs the patient, if anything, or who else helps. */
export function offersFor(
  complaint: Complaint,
  facts: ReadonlySet<Fact>,
  { visitPrice, referral }: { visitPrice?: string; referral?: string } = {},
): ResultsCallToAction {
  const price = visitPrice ? text(visitPrice) : undefined;
  const priced = { ...visitCard, promo_data: { ...visitCard.promo_data, price } };
  const isGuest = facts.has('lacks_login');
  const answerable =
    referral && !isGuest
      ? [visitForQuestions(referral)]
      : answerableOffers(complaint, facts).map((offer) => (offer === visitCard ? priced : offer));
  const is_carousel = answerable.length > 1;
  return {
    post_results_cta: is_carousel ? [...answerable, ...asides] : answerable,
    is_carousel,
    assessments_card_ctas: [{ type: 'tamsic', enabled: complaint.checksForCovid === true }],
  };
}

export function answerableOffers({ offersChoice }: Complaint, facts: ReadonlySet<Fact>): ResultsOffer[] {
  if (facts.has('lacks_login')) return [visitCard, accountCard];
  return offersChoice && !facts.has(PARTNERS_MEMBER) ? [visitCard, membershipCard] : [promotedVisit];
}
