import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** What the interview found, and what other people with the same symptoms had. */
export const resultsTexts: Texts = {
  'IRRScreen.AlpaConditionsResults.title': 'Also worth knowing',
  'IRRScreen.irrItem.plmDescription': {
    en: 'people like you',
    es: 'personas como usted',
    child: 'children like {{dependent_member_name}}',
  },
  'IRRScreen.messageItem.action.alertCount': '{{numOfAlerts}} can be serious.',
  'IRRScreen.messageItem.action.alertCountOne': 'One can be serious.',
  'IRRScreen.messageItem.action.otherCondition': 'See {{numOfConditions}} more.',
  'IRRScreen.resultItem.emergencyCondition.description':
    '{{condition}} can become dangerous quickly. Talk to a clinician today, or call 911 if you feel worse.',
  'IRRScreen.resultItem.locationDependentCondition.description':
    '{{condition}} is common in some places only. Tell your clinician where you have travelled.',
  'IRRScreen.resultItem.locationDependentCondition.title': 'Depends on where you have been',
  'IRRScreen.resultitem.sensitive_condition.subtitle': {
    en: 'Tap to see more',
    child: 'Tap to see more',
  },
  'IRRScreen.screenHeader': { en: 'Based on {{plm}} people like you', es: 'Según {{plm}} personas como usted' },
  'IRRScreen.screenTitle': { en: 'What it may be', es: 'Qué puede ser' },
  'ac.severe.title': 'Get care soon',
  'chat.active_care.results.symptom_risk': 'Risk of your symptoms',
  'chat.plm.body': {
    en: '{{plm}} {{gender}} of your age reported the same symptoms.',
    child: '{{plm}} {{gender}} of the age of {{dependent_member_name}} had the same symptoms.',
  },
  'chat.plm.explain': {
    en: 'People of your age and sex who reported the same symptoms',
    child: 'Children of the same age and sex who had the same symptoms',
  },
  'chat.plm.title': {
    en: 'People like you',
    es: 'Personas como usted',
    child: 'Children like {{dependent_member_name}}',
  },
  'chat.results.irr.provide_by_zelk': 'Provided by Zelk',
  'chat.results.noresults': 'We found no likely cause',
  'chat.results.title': { en: 'Review your results', es: 'Revise sus resultados' },
  'chat.results.title.seriouscondition': 'This can be serious',
  'corona.homepage.banner.cta': 'Find a test site',
  'corona.homepage.banner.subtitle': 'Where to get tested for COVID-19 near you',
  'corona.homepage.narrow_banner.long_title': 'Find a COVID-19 test site near you',
  'homepage.plm.body': '{{plm}} {{gender}} like you use the app.',
  'homepage.plm.title': 'People like you',
  'irr.card.assessment_result.doctors_recommend': {
    en: 'Clinicians recommend',
    child: 'Clinicians recommend for {{dependent_member_name}}',
  },
  'irr.cards.conditions.possible_conditions': '{{num}} possible causes',
  'irr.crowd.caption': 'Each figure is one of 100 people whose answers were like these.',
  'irr.crowd.description': 'Of 100 people whose answers were like these, {{shares}}.',
  'irr.crowd.share': '{{count}} had {{condition}}',
  'irr.crowd.title': 'Most often: {{condition}}',
  'irr.header.disclaimer': 'This is not a diagnosis',
  'irr.header.disclaimer.url': `${BACKEND}/pages/help/not-a-diagnosis`,
  'zelkfc.step_intro.provider_info.read_more.text': 'Read more',
  'zelkmd.chat.confirmedByDoctor': 'Confirmed by your clinician',
};

export const resultsLongTexts: Texts = {
  'ptt.conditions.disclaimer':
    'This is general information, and **not a prescription**. Ask a clinician what is right for you.',
};
