import { CtaType, SectionItemType, SectionType } from '#/wire/src/home';
import { type ContentRecord, entry, linkTo } from '../content-entry';

/** An entry, followed by those that it links to. */
type Tree = [ContentRecord, ...ContentRecord[]];

type Item = [title: string, description: string, picture?: string];

/** Content names the production app; a build turns such a link to itself. */
const APP = 'invalid.zelk.redurivore://';

export const REQUEST_SENT = { type: 'promoCompItemsContainerSection', code: 'request_sent' };

const BENEFITS = ['Chat with a clinician, day and night', 'Prescriptions and lab tests', 'Care for your children, too'];

const howItWorks = items('how_it_works', SectionType.CAROUSEL, SectionItemType.BIG_ICON, 'How it works', [
  ['Tell us what is wrong', 'A few questions show what it may be.', 'general_question'],
  ['Talk to a clinician', 'They have read your answers, and join within minutes.', 'care'],
  ['Get your treatment', 'Medication from {{medication_price}}, at your pharmacy or your door.', 'prescription_refill'],
]);

const whatWeTreat = items('what_we_treat', SectionType.LIST, SectionItemType.MEDIUM_ICON, 'What we treat', [
  ['Everyday illness', 'Colds, coughs, rashes and infections.', 'fever'],
  ['Ongoing conditions', 'Refills, and what a reading means.', 'high_blood_pressure'],
  ['Mental health', 'Who can help, and what helps until then.', 'headache'],
]);

const questions = items('questions', SectionType.ACCORDION, undefined, 'Good to know', [
  ['Is this insurance?', 'No. It pays for care in the app, and you need no insurance for it.'],
  ['Can I cancel?', 'At any time. You stay a member until the end of the period that you paid for.'],
  ['Who will see me?', 'Clinicians who are licensed in your state.'],
]);

const treatmentQuestions = items('treatment_questions', SectionType.ACCORDION, undefined, 'Good to know', [
  ['Is this insurance?', 'No. You pay for the medication itself, and you need no insurance for it.'],
  ['Can I cancel?', 'At any time. You still get what you have paid for, and no further order is sent or charged.'],
  ['Who will see me?', 'Clinicians who are licensed in your state.'],
]);

const join = { text: 'Become a member', url: `${APP}?launch_checkout=membership&success_landing_page=membership` };

const joinNow: Tree = [
  entry('PromoCompCta', 'join_now', { type: SectionType.CTA, title: 'Care is a message away', ...join }),
];

const cancel: Tree = [
  entry('PromoCompCta', 'cancel_membership', {
    type: SectionType.CTA,
    ctaType: CtaType.DANGER,
    textPaid: 'Cancel membership',
    urlPaid: `${APP}?membership_action=cancel`,
  }),
];

const pages = [
  page('membership_catalog', 'Membership', [
    checklist(
      'offer',
      'Care whenever you need it',
      '{{price_per_interval}} a {{interval}}',
      'Billed {{billing_interval}}',
      join,
    ),
    howItWorks,
    whatWeTreat,
    questions,
    joinNow,
  ]),
  ...['membership_catalog', 'membership_bh_catalog'].flatMap((kind) => [
    page(`${kind}_active`, 'Your membership', [
      checklist(
        'active',
        'You are a member',
        '{{price_per_interval}} a {{interval}}',
        '{{next_billing_amount}} is due on {{current_period_end}}',
      ),
      questions,
      cancel,
    ]),
    page(`${kind}_unpaid`, 'Your membership', [
      checklist(
        'unpaid',
        'Your membership was not renewed',
        '{{next_billing_amount}} a {{interval}}',
        'Your card was refused on {{current_period_end}}. You pay nothing for the time without it',
        { textPaid: 'Renew it now', urlPaid: `${APP}?payment_screen=true` },
      ),
      questions,
      cancel,
    ]),
    page(`${kind}_canceled`, 'Your membership', [
      checklist('canceled', 'Your membership is ending', 'Until {{current_period_end}}', 'It will not renew', {
        textPaid: 'Stay a member',
        urlPaid: `${APP}?membership_action=activate`,
      }),
      questions,
    ]),
    page(`${kind}_free`, 'Your membership', [
      checklist('free', 'You are a member', 'Free of charge', 'Since {{start_date}}'),
      whatWeTreat,
    ]),
  ]),
  page('ed', 'Men’s health', [
    assessment('ed', 'Discreet care for erectile dysfunction', 'Medication from {{medication_price}}', 'ed', [
      'Answer a few private questions',
      'A clinician reviews them',
      'Your medication comes by mail',
    ]),
    treatmentQuestions,
  ]),
  page('bh', 'Mental health', [
    assessment('bh', 'Help with anxiety and depression', 'Find out who can help', 'bh_web', [
      'Answer a few private questions',
      'A clinician reads them',
      'You hear who can help, and how soon',
    ]),
  ]),
];

const requestSent = items(
  REQUEST_SENT.code,
  SectionType.LIST,
  SectionItemType.MEDIUM_ICON,
  'Your request is on its way',
  [
    ['A clinician reads it', 'Most often within a few hours.', 'care'],
    ['You hear from us', 'We write in your chat, and send you a notification.', 'general_question'],
  ],
);

/** Shown while the clinician looks at the order of a treatment plan. Two of the codes lack their first letter. */
const pendingPlans = ['successPendingPageEd', 'uccessPendingPageBc', 'uccessPendingPageBh'].map((page) =>
  items(
    `promoComp.itemsContainerSection.${page}`,
    SectionType.LIST,
    SectionItemType.MEDIUM_ICON,
    'Your order is with a clinician',
    [
      ['A clinician reads your answers', 'Most often within a few hours.', 'care'],
      [
        'You accept the plan',
        'We write in your chat when it is ready. You pay nothing before that.',
        'general_question',
      ],
      ['Your medication ships', 'In a plain package, to your door.', 'prescription_refill'],
    ],
  ),
);

/** Promotional pages with their sections, and the page that confirms a request. Pages share sections. */
export const landingPageEntries = [
  ...new Map([...pages, requestSent, ...pendingPlans].flat().map((one) => [one.sys.id, one])).values(),
];

function page(name: string, header: string, sections: Tree[]): Tree {
  const fields = { header, sections: sections.map(link) };
  return [entry('promoCompLandingPage', `landingPage.${name}`, fields), ...sections.flat()];
}

function assessment(name: string, title: string, cardTitle: string, webFlow: string, steps: string[]): Tree {
  const url = `${APP}?webflow=${webFlow}`;
  const start = { text: 'Start the assessment', url, textPaid: 'Start the assessment', urlPaid: url };
  return checklist(name, title, cardTitle, 'The assessment is free', start, steps);
}

function checklist(
  code: string,
  title: string,
  cardTitle: string,
  cardSubtitle: string,
  action?: Record<string, string>,
  texts = BENEFITS,
): Tree {
  const cta = action && entry('PromoCompCta', code, action);
  const section = entry('promoCompChecklistSection', code, {
    type: SectionType.CHECKLIST,
    title,
    imageUrl: linkTo('Asset', 'care'),
    items: texts,
    displayAsCard: true,
    cardTitle,
    cardSubtitle,
    footnote: 'Not for emergencies. In an emergency, call 911.',
    ...(cta && { cta: link([cta]) }),
  });
  return cta ? [section, cta] : [section];
}

function items(
  code: string,
  type: SectionType,
  itemsType: SectionItemType | undefined,
  title: string,
  listed: Item[],
): Tree {
  const entries = listed.map(([title, description, picture], index) =>
    entry('promoCompListItem', `${code}_${index + 1}`, {
      title,
      description,
      ...(picture && { imageUrl: linkTo('Asset', picture) }),
    }),
  );
  const fields = { type, ...(itemsType && { itemsType }), title, items: entries.map((one) => link([one])) };
  return [entry('promoCompItemsContainerSection', code, fields), ...entries];
}

function link([first]: Tree) {
  return linkTo('Entry', first.sys.id);
}
