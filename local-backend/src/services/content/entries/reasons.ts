import { reasonsForCare } from '../../../catalogue/reasons-for-care';
import { hasProfile, profiles } from '../../../conditions/profiles';
import { conditionNames } from '../../../interviews/conditions';
import { entry, linkTo } from '../content-entry';
import { pictures } from '../pictures';
import { spanishConditions } from './spanish-conditions';

/** Symptoms and conditions: the names, questions and pictures of everything that the searches find. */
export const reasonEntries = reasonsForCare.flatMap(({ code, name, spanish, type }) => {
  const picture = linkTo('Asset', code in pictures ? code : 'care');
  if (type === 'condition')
    return [
      entry(
        'condition',
        code,
        { name, ...described(code), svg: picture, svgImage2: picture },
        { ...(hasProfile(code) && spanishConditions[code]), name: spanish },
      ),
    ];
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
  .map(([code, name]) => {
    const picture = linkTo('Asset', code in pictures ? code : 'care');
    const english = { name, ...described(code), svg: picture, svgImage2: picture };
    return entry('condition', code, english, hasProfile(code) ? spanishConditions[code] : {});
  });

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

/** The app shows the first 15 words under a diagnosis. */
function described(code: string): { secCard?: string } {
  return hasProfile(code) ? { secCard: `${profiles[code].summary} ${profiles[code].more}` } : {};
}

/** As within a sentence: "sore throat", but "COVID-19". */
function lower(name: string): string {
  return /^[A-Z]{2}/.test(name) ? name : name.charAt(0).toLowerCase() + name.slice(1);
}
