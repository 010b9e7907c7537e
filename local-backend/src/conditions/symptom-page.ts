import type { PTTSymptom, SymptomPage } from '#/wire/src/ptt';
import type { Chat } from '../chats/chat';
import { recall } from '../interviews/interviewer';
import { sittingOf } from '../interviews/sitting';
import { type SignCode, signs } from './catalogue/signs';
import type { Course } from './condition-profile';

/** The interviews' yes-or-no questions that go by another name than their symptom. */
const ASKED_AS: Partial<Record<SignCode, string>> = { high_temperature: 'fever', leg_tingling: 'tingling' };

export function symptomPage(course: Course, origin: string, chat?: Chat): SymptomPage {
  const reported = chat ? reportedIn(chat, course.signs) : [];
  const others = course.signs.filter((code) => !reported.includes(code));
  const listed = (codes: SignCode[]) => (codes.length > 0 ? codes.map((code) => toSymptom(code, origin)) : undefined);
  return {
    type: 'symptom',
    concerningSymptomTitle: 'When to get help',
    concerningSymptomBody: 'Get care right away for any of these:',
    concerningSymptoms: course.warnings.map((warning, index) => ({ value: String(index), displayValue: warning })),
    symptomHeader: 'What you told us',
    mySymptomsTitle: 'This fits the condition.',
    mySymptoms: listed(reported),
    potentialSymptomTitle: reported.length > 0 ? 'What others also had' : 'Usual symptoms',
    potentialSymptomBody: 'Not everyone has all of them.',
    potentialSymptoms: listed(others),
  };
}

function reportedIn(chat: Chat, codes: SignCode[]): SignCode[] {
  const sitting = sittingOf(chat);
  const facts = sitting ? [...recall(sitting).facts] : [];
  return codes.filter(
    (code) =>
      code === chat.subject ||
      facts.some((fact) => fact.endsWith(`:${code}`) || fact === `${ASKED_AS[code] ?? code}:yes`),
  );
}

function toSymptom(code: SignCode, origin: string): PTTSymptom {
  const [name, picture, detailedDescription] = signs[code];
  return { code, name, detailedDescription, iconURL: `${origin}/content/pictures/${picture}.svg` };
}
