import type { Texts } from './text';

/** The interview and the chats with clinicians. */
export const chatTexts: Texts = {
  'chat.answer.none_of_the_above': 'None of the above',
  'chat.dependent.title': '{{title}} for {{name}}',
  'chat.doyouhave': {
    en: 'Do you have {{name}}?',
    es: '¿Tiene {{name}}?',
    child: 'Does {{dependent_member_name}} have {{name}}?',
  },
  'chat.header.chat_with_doctor': 'Chat with a clinician',
  'chat.header.step': 'Step',
  'chat.knowledge_agent.header.subtitle': 'Answers, not a diagnosis',
  'chat.knowledge_agent.header.title': 'Ask a health question',
  'chat.prompt.openList': { en: 'Choose from the list', es: 'Elegir de la lista' },
  'chat.comparing_answers': {
    en: 'Your answers, compared with those of others',
    es: 'Sus respuestas, comparadas con las de otras personas',
  },
  'chat.title.intake': { en: 'Your visit', es: 'Su consulta' },
  'interview.why_we_ask': { en: 'Why do you ask?', es: '¿Por qué lo pregunta?' },
  'common.open_list': { en: 'See all', es: 'Ver todo' },
  'hintIndicator.holdMultiSymptomForInfo': 'Hold a card to read more about it',
  'hintIndicator.holdSymptomForInfo': 'Hold the card to read more about it',
  'onboarding.gender_feature.not_expanded_info': 'Why do you ask?',
  'chat.prompt.selectAreas': 'Choose the areas',
  'chat.secondsymptom.yesnoquestion': {
    en: 'Is anything else bothering you?',
    child: 'Is anything else bothering {{dependent_member_name}}?',
  },
  'chat.undo.accessibility.label': 'Undo this answer',
  'primary.care.which_state.employee_only.title': 'For employees only',
  'chat.with.doctor.chat_flow.ask_a_question.display': 'Question: {{question}}',
  'chat_screen.tapToRespond': 'Tap to respond',
  'duringzelkmd.notification': 'Your clinician sent you a message.',
  'choose.image.from.library': 'Choose a photo',
  'plexa.photo_selfie_instructions.button': 'Take a photo',
  'common.button.skip': { en: 'Skip', es: 'Omitir' },
  'common.notification.body': 'You have a new message.',
  'error.failed_to_get_post_result_cta': 'We could not load your next steps',
  'hintIndicator.undoButton': 'You can undo an answer here',
  'locationcontrol.back': 'Back',
  'locationcontrol.entire': { en: 'All over', child: 'All over the body' },
  'locationcontrol.front': 'Front',
  'locationcontrol.side': 'Side',
  'locationcontrol.zoomout': { en: 'Whole body', child: 'Whole body' },
  'newchat.selection.no_symptoms': 'No other symptoms',
  'postzelkmd.satisfaction_answer.3_great': 'Great',
  'primary.care.intake.header': 'Primary care',
  'treatmentPlanActionButton.tooltip': 'Find your treatment plan here',
  'widget.expired': 'This step is no longer open. Your care team can send it again.',
  'zelkmdFooter.something_went_wrong': 'We could not load this. Please refresh.',
};

export const chatLongTexts: Texts = {
  'chat.which_state.not_served': 'Please see a clinician near you. In an emergency, **call 911**.',
  'primary.care.which_state.employee_only.body':
    'In this state, primary care is open only to members whose employer offers it.',
  'interview.why_we_ask.lungs':
    'With asthma or another lung condition a cough can get worse quickly, so a clinician would look at it sooner.',
  'onboarding.gender_feature.expanded_info':
    'Some conditions are more likely with one sex than with the other. That is all we use your answer for.',
  'chat.error_text_message': 'Something went wrong on our side. Your answers are saved. Please try again.',
  'chat.network.error_text_message':
    'You seem to be offline. Your answers are saved. Try again when you are connected.',
};
