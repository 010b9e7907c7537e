import { Hono } from 'hono';
import type { CommonSymptom, Homepage, HomeTriage } from '#/wire/src/home';
import { homeButtons } from '../../catalogue/home-buttons';
import { iconAddress } from '../../catalogue/icon-address';
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import { toServerCase } from '../../dialogue/chat-records';
import { listedChatsOf, ongoingPrimaryCareOf } from '../../dialogue/listed-chats';
import { offerItem } from '../../payments/prices';
import type { SignedIn } from '../../people/signed-in';
import { toIntentResult } from './search-routes';

export const homeRoutes = new Hono<SignedIn>();

homeRoutes.get('/membership/checkout', (context) =>
  context.json({ product: context.req.query('product'), offer_item: offerItem }),
);

/** For notifications, which nobody sends here. */
homeRoutes.post('/devices', (context) => context.json({}));

homeRoutes.get('/homepage', (context) => {
  const homepage: Homepage = {
    // Nobody returns to the welcome chat.
    cases: listedChatsOf(context.var.account)
      .filter(({ subject }) => subject !== 'onboarding')
      .map(toServerCase),
    buttons: homeButtons,
  };
  return context.json(homepage);
});

const COMMON_ISSUES = ['sore_throat', 'cough', 'headache', 'stomach_pain', 'rash', 'anxiety', 'medication_question'];

const HEALTH_CHATS = ['anamnestic', 'post_anamnestic', 'primary_care', 'renew_rx', 'ask_a_question'];

homeRoutes.get('/home_triage', (context) => {
  const { account } = context.var;
  const cases = listedChatsOf(account).map(toServerCase);
  const ongoing = ongoingPrimaryCareOf(account)?.id;
  const primaryCare = cases.find(({ id, type }) => (ongoing ? id === ongoing : type === 'primary_care'));
  const triage: HomeTriage = {
    primary_care_case: primaryCare && {
      id: primaryCare.id,
      zelkmd_status: primaryCare.zelkmd_status ?? 'none',
      scheduled_appointment: primaryCare.scheduled_appointment,
      care_plan: { health_issues: ['High blood pressure'] },
    },
    content: {
      title: 'How can we help?',
      image_uri: '/assets/intents/triage_header.svg',
      symptoms_search_section: {
        title: 'Search a symptom or condition',
        input_placeholder: 'Type what’s bothering you',
        view_more_button_text: 'View more',
      },
      health_issues_section: { title: 'My health', pc_cta_button_text: 'Talk to your clinician' },
      footer: {
        disclaimer_text: 'This service doesn’t replace emergency care.',
        get_support_text: `[Contact support](${new URL(context.req.url).origin}/pages/help/contact)`,
        emergency_message_text: 'In an emergency, call 911.',
      },
    },
    cases: cases
      .filter(({ type }) => HEALTH_CHATS.includes(type))
      .map(({ contentful, ...listed }) => ({ ...listed, title: contentful?.title })),
    common_issues: reasonsForCare
      .filter(({ code }) => COMMON_ISSUES.includes(code))
      .map((reason) => toIntentResult(reason, account)),
  };
  return context.json(triage);
});

const COMMON_CARE: Array<Omit<CommonSymptom, 'name' | 'subtitle'>> = [
  { code: 'sore_throat', isSupportingPeds: true },
  { code: 'cough', shouldChooseChiefComplaint: true },
  { code: 'back_pain', isSupportingPeds: true },
  { code: 'corona' },
  { code: 'behavioral_health', url: 'invalid.zelk.redurivore://?webflow=bh_web', isSupportingPeds: true },
  { code: 'erectile_dysfunction', url: 'invalid.zelk.redurivore://?webflow=ed' },
];

homeRoutes.get('/common_symptoms', (context) => {
  const symptoms: CommonSymptom[] = COMMON_CARE.map((symptom) => ({
    ...symptom,
    name: `common.care.${symptom.code}`,
    subtitle: `common.care.${symptom.code}.subtitle`,
    iconURL: iconAddress(symptom.code, context.req.url),
  }));
  return context.json(symptoms);
});
