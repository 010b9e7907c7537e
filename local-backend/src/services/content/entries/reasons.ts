import { reasonsForCare } from '../../../catalogue/reasons-for-care';
import { hasProfile, profiles } from '../../../conditions/profiles';
import { conditionNames } from '../../../interviews/conditions';
import { inSpanish } from '../../../spanish/in-spanish';
import { type ContentRecord, entry, linkTo } from '../content-entry';
import { pictures } from '../pictures';

/** Symptoms and conditions: the names, questions and pictures of everything that the searches find. */
export const reasonEntries = reasonsForCare.flatMap(({ code, name, type }) => {
  if (type === 'condition') return [conditionEntry(code, name)];
  const picture = linkTo('Asset', code in pictures ? code : 'care');
  const spanish = inSpanish(name);
  const english = { name, prompt: `Do you have ${lower(name)}?`, svgImage: picture, svgImage2: picture };
  const ofChild = { ...english, prompt: `Does your child have ${lower(name)}?` };
  return [
    entry('symptom', code, english, { name: spanish, prompt: `¿Tiene ${lower(spanish)}?` }),
    entry('pedsSymptom', code, ofChild, { name: spanish, prompt: `¿Su hijo tiene ${lower(spanish)}?` }),
  ];
});

/** The conditions that only an interview's results name. */
export const conditionEntries = Object.entries(conditionNames)
  .filter(([code]) => !reasonsForCare.some((reason) => reason.code === code))
  .map(([code, name]) => conditionEntry(code, name));

/** The app shows the first 15 words of its description under a diagnosis. */
function conditionEntry(code: string, name: string): ContentRecord {
  const picture = linkTo('Asset', code in pictures ? code : 'care');
  const { summary, more } = hasProfile(code) ? profiles[code] : {};
  const described = (translate: (text: string) => string) => ({
    name: translate(name),
    ...(summary && more && { secCard: `${translate(summary)} ${translate(more)}` }),
  });
  const english = { ...described((text) => text), svg: picture, svgImage2: picture };
  return entry('condition', code, english, described(inSpanish));
}

/** Title of the chats that begin with a question instead of a symptom. */
export const questionEntry = entry(
  'symptom',
  'general_question',
  {
    name: 'Health question',
    svgImage: linkTo('Asset', 'general_question'),
    svgImage2: linkTo('Asset', 'general_question'),
  },
  { name: 'Pregunta de salud' },
);

/** As within a sentence: "sore throat", but "COVID-19". */
function lower(name: string): string {
  return /^[A-Z]{2}/.test(name) ? name : name.charAt(0).toLowerCase() + name.slice(1);
}
