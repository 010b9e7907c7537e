import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** What the interview found, and what other people with the same symptoms had. */
export const resultsTexts: Texts = {
  'IRRScreen.AlpaConditionsResults.title': { en: 'Also worth knowing', es: 'También conviene saber' },
  'IRRScreen.irrItem.plmDescription': {
    en: 'people like you',
    es: 'personas como usted',
    child: { en: 'children like {{dependent_member_name}}', es: 'menores como {{dependent_member_name}}' },
  },
  'IRRScreen.messageItem.action.alertCount': {
    en: '({{numOfAlerts}} can be serious)',
    es: '({{numOfAlerts}} pueden ser graves)',
  },
  'IRRScreen.messageItem.action.alertCountOne': { en: '(one can be serious)', es: '(una puede ser grave)' },
  'IRRScreen.messageItem.action.otherCondition': {
    en: 'See {{numOfConditions}} more',
    es: 'Ver {{numOfConditions}} más',
  },
  'IRRScreen.resultItem.emergencyCondition.description': {
    en: '{{condition}} can become dangerous quickly. Talk to a clinician today, or call 911 if you feel worse.',
    es: '{{condition}} puede volverse peligrosa en poco tiempo. Hable hoy con un profesional de salud, o llame al 911 si se siente peor.',
  },
  'IRRScreen.resultItem.locationDependentCondition.description': {
    en: '{{condition}} is common in some places only. Tell your clinician where you have travelled.',
    es: '{{condition}} es frecuente solo en algunos lugares. Dígale a su médico adónde ha viajado.',
  },
  'IRRScreen.resultItem.locationDependentCondition.title': {
    en: 'Depends on where you have been',
    es: 'Depende de dónde haya estado',
  },
  'IRRScreen.resultitem.sensitive_condition.subtitle': {
    en: 'Tap to see more',
    es: 'Toque para ver más',
    child: { en: 'Tap to see more', es: 'Toque para ver más' },
  },
  'IRRScreen.screenHeader': {
    en: 'Based on {{plm}} people like you',
    es: 'Según {{plm}} personas como usted',
    child: {
      en: 'Based on {{plm}} children like {{dependent_member_name}}',
      es: 'Según {{plm}} niños como {{dependent_member_name}}',
    },
  },
  'IRRScreen.screenTitle': { en: 'What it may be', es: 'Qué puede ser' },
  'ac.severe.title': { en: 'Get care soon', es: 'Busque atención pronto' },
  'chat.active_care.results.symptom_risk': { en: 'Risk of your symptoms', es: 'Riesgo de sus síntomas' },
  'chat.plm.body': {
    en: '{{plm}} {{gender}} of your age reported the same symptoms.',
    es: '{{plm}} {{gender}} de su edad indicaron los mismos síntomas.',
    child: {
      en: '{{plm}} {{gender}} of the age of {{dependent_member_name}} had the same symptoms.',
      es: '{{plm}} {{gender}} de la edad de {{dependent_member_name}} tuvieron los mismos síntomas.',
    },
  },
  'chat.plm.explain': {
    en: 'People of your age and sex who reported the same symptoms',
    es: 'Personas de su edad y sexo que indicaron los mismos síntomas',
    child: {
      en: 'Children of the same age and sex who had the same symptoms',
      es: 'Menores de la misma edad y sexo que tuvieron los mismos síntomas',
    },
  },
  // After a number.
  'chat.plm.counted': {
    en: 'people like you',
    es: 'personas como usted',
    child: { en: 'children like {{dependent_member_name}}', es: 'menores como {{dependent_member_name}}' },
  },
  'chat.plm.title': {
    en: 'People like you',
    es: 'Personas como usted',
    child: { en: 'Children like {{dependent_member_name}}', es: 'Menores como {{dependent_member_name}}' },
  },
  'chat.results.irr.provide_by_zelk': { en: 'Provided by Zelk', es: 'Con tecnología de Zelk' },
  'chat.results.noresults': { en: 'We found no likely cause', es: 'No encontramos una causa probable' },
  'chat.results.title': { en: 'Review your results', es: 'Revise sus resultados' },
  'chat.results.title.seriouscondition': { en: 'This can be serious', es: 'Esto puede ser grave' },
  'corona.homepage.banner.cta': { en: 'Find a test site', es: 'Buscar dónde hacerse la prueba' },
  'corona.homepage.banner.subtitle': {
    en: 'Where to get tested for COVID-19 near you',
    es: 'Dónde hacerse la prueba de COVID-19 cerca de usted',
  },
  'corona.homepage.narrow_banner.long_title': {
    en: 'Find a COVID-19 test site near you',
    es: 'Encuentre dónde hacerse la prueba de COVID-19',
  },
  'homepage.plm.body': {
    en: '{{plm}} {{gender}} like you use the app.',
    es: '{{plm}} {{gender}} como usted usan la aplicación.',
  },
  'homepage.plm.title': { en: 'People like you', es: 'Personas como usted' },
  'irr.card.assessment_result.doctors_recommend': {
    en: 'Clinicians recommend',
    es: 'Los médicos recomiendan',
    child: {
      en: 'Clinicians recommend for {{dependent_member_name}}',
      es: 'Los médicos recomiendan para {{dependent_member_name}}',
    },
  },
  'irr.cards.conditions.possible_conditions': { en: '{{num}} possible causes', es: '{{num}} causas posibles' },
  'irr.header.disclaimer': { en: 'This is not a diagnosis', es: 'No es un diagnóstico' },
  'irr.header.disclaimer.url': `${BACKEND}/pages/help/not-a-diagnosis`,
  'people.with.similar.symptoms.diagnosed': {
    en: "Here's how people with similar symptoms were diagnosed:",
    es: 'Estos fueron los diagnósticos de personas con síntomas parecidos:',
  },
  'zelkfc.step_intro.provider_info.read_more.text': { en: 'Read more', es: 'Leer más' },
  'zelkmd.chat.confirmedByDoctor': { en: 'Confirmed by your clinician', es: 'Confirmado por su médico' },
  'chat.results.title.peds': { en: 'Review your results', es: 'Revise los resultados' },
};

export const resultsLongTexts: Texts = {
  'ptt.conditions.disclaimer': {
    en: 'This is general information, and **not a prescription**. Ask a clinician what is right for you.',
    es: 'Esta es información general y **no una receta**. Pregunte a un profesional de salud qué es lo adecuado para usted.',
  },
};
