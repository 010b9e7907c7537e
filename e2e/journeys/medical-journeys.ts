import {
  answers,
  complainsOf,
  getsResults,
  hasChat,
  isAbout,
  isInNoDanger,
  NO,
  opensChat,
  opensKnowledgeChat,
  rightToLeft,
  YES,
} from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

async function pointsAt(person: Person, area: string): Promise<void> {
  await person.page.getByTestId(`location.area.${area}`).click();
}

async function backPain(person: Person): Promise<void> {
  await complainsOf(person, 'Back pain');
  await isInNoDanger(person);
  await answers(person, 'Where does it hurt?', 'Choose the areas', 'opening');
  await person.presses('Close Pop-up');
  await person.presses('Choose the areas');
  await person.page.getByTestId('location.area.3114').waitFor();
  await person.picture('body-map');
  await pointsAt(person, '3114');
  await person.page.getByTestId('chip-Buttocks').click();
  await person.picture('areas-chosen');
  await person.presses('Done');
  await person.sees('Lower back, Buttocks');
  await answers(person, 'What does the pain feel like?', 'Burning');
  await answers(person, 'What does the pain feel like?', 'Done', 'icons');
  await person.sees('How long has it been going on?');
  await person.presses('A few days');
  await person.presses('A few weeks');
  await answers(person, 'How long has it been going on?', 'Select', 'wheel');
  await answers(person, 'after lifting or twisting', NO);
  await answers(person, 'Does a leg tingle', 'More info', 'symptom-buttons');
  await answers(person, 'Pins and needles', /^Close$/, 'description');
  await answers(person, 'Does a leg tingle', 'Yes, in one leg');
  await answers(person, 'hard to hold', NO, 'symptom');
  await answers(person, 'Do you smoke?', 'I smoke', 'profile');
  await getsResults(person, 'Sciatica');
  await person.picture('results');
  await person.presses('Follow this up with your primary care team');
  await person.nolongerSees('Sciatica');
}

async function stomachPain(person: Person): Promise<void> {
  await complainsOf(person, 'Stomach pain');
  await isInNoDanger(person);
  await answers(person, 'Where does it hurt?', 'Choose the areas');
  await pointsAt(person, '3104');
  await person.page.getByTestId('location.segment.back').click();
  await pointsAt(person, '3114');
  await person.presses('Done');
  await answers(person, 'How strong is the pain?', 'Moderate', 'one-choice');
  await answers(person, 'Does it hurt more on letting go?', 'I can’t tell', 'guided');
  await answers(person, 'What makes it worse?', 'An empty stomach');
  await answers(person, 'What makes it worse?', 'Done', 'several-choices');
  await answers(person, 'Have you thrown up?', NO);
  await answers(person, 'surgery on your belly', NO, 'history');
  await answers(person, 'type 2 diabetes?', YES);
  await getsResults(person, 'Gastritis', 'results');
}

async function earPain(person: Person): Promise<void> {
  await complainsOf(person, 'Ear pain', /^\W?Leo$/);
  await isInNoDanger(person);
  await answers(person, 'How much does it bother Leo?', 'A lot', 'faces');
  await answers(person, 'Does Leo have a fever?', YES);
  await answers(person, 'the bone behind the ear', NO, 'warning');
  await answers(person, 'Does it hurt anywhere else?', YES);
  await answers(person, 'Where else does it hurt?', 'Choose the areas');
  await pointsAt(person, '3103');
  await person.picture('childs-map');
  await person.presses('Done');
  await answers(person, 'Have you noticed any of these?', 'Choose from the list');
  await answers(person, 'Muffled hearing', 'A cold in the last week');
  await person.picture('long-list');
  await person.presses(/^\W?Done$/);
  await answers(person, 'after swimming', NO);
  await getsResults(person, 'Middle ear infection', 'results');
}

async function rash(person: Person): Promise<void> {
  await complainsOf(person, 'Rash');
  await isInNoDanger(person);
  await answers(person, 'lips or tongue swollen', NO);
  await answers(person, 'Where is the rash?', 'Choose the areas');
  await person.sees('Upper body');
  await person.picture('whole-body');
  await pointsAt(person, '3104');
  await person.sees('Whole body');
  await person.picture('zoomed-in');
  await pointsAt(person, '3103');
  await person.presses('Whole body');
  await person.presses('Done');
  await answers(person, 'Which of these does it look like?', 'Show the pictures');
  await answers(person, 'Blisters', 'Raised welts', 'icons-popup');
  await person.presses(/^\W?Done$/);
  await answers(person, 'Did any of these come before it?', 'Show the pictures');
  await answers(person, 'A new medicine', 'None of these');
  await answers(person, 'add a photo of the rash', 'Go on without a photo');
  await getsResults(person, 'Hives', 'results');
}

async function asksQuestions(person: Person): Promise<void> {
  const asks = async (question: string) => {
    await person.page.getByPlaceholder('Ask a health question').fill(question);
    await person.presses(/^send/i);
  };
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensKnowledgeChat(person);
  await person.sees('Weight loss');
  await person.picture('quick-links');
  await asks('How much sleep do I need?');
  await answers(person, 'I can tell you about these:', 'Sleep', 'topics');
  await answers(person, 'Did this answer help?', 'It helped');
  await person.nolongerSees('Weight loss');
  await asks('And what is a fever?');
  await answers(person, 'I can tell you about these:', 'Fever');
  await person.sees('New question');
  await person.sees('100.4');
  await person.picture('feedback');
}

async function followsQuickLink(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensKnowledgeChat(person);
  await person.presses('Skin care');
  await isAbout(person);
  await person.sees('I’ll ask a few questions');
  await person.nolongerSees('Ask me anything');
}

/** The bubbles that no interview sends. */
async function looksAtPhoto(person: Person): Promise<void> {
  const signedUrl = `${person.backend.address}/content/pictures/belly_press.svg`;
  const messages = [
    { type: 'condition', sender_id: 'ana', data: { migraine: true }, userInitiated: true },
    { type: 'chat_end', data: { condition: { id: 'migraine' } } },
    { type: 'photo', sender_id: 'ana', source: 'virtual_doctor', data: { signedUrl } },
  ] as const;
  const chatId = await hasChat(person, 'ana', messages);
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  await answers(person, 'Migraine', 'tap to view', 'veiled');
  await person.sees(/^Photo$/);
  await person.picture('full-screen');
}

export const medicalJourneys: Journey[] = [
  { name: 'medical-back-pain', walk: backPain },
  { name: 'medical-back-pain-on-white', edition: 'wendril', walk: backPain },
  { name: 'medical-back-pain-right-to-left', walk: rightToLeft(backPain) },
  { name: 'medical-stomach-pain', walk: stomachPain },
  { name: 'medical-ear-pain', walk: earPain },
  { name: 'medical-rash', walk: rash },
  { name: 'medical-photo', walk: looksAtPhoto },
  { name: 'medical-knowledge', walk: asksQuestions },
  { name: 'medical-knowledge-on-white', edition: 'wendril', walk: asksQuestions },
  { name: 'medical-knowledge-quick-link', walk: followsQuickLink },
];
