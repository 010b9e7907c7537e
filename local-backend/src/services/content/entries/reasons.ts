import { reasonsForCare } from '../../../catalogue/reasons-for-care';
import { hasProfile, profiles } from '../../../conditions/profiles';
import { conditionNames } from '../../../interviews/conditions';
import { entry, linkTo } from '../content-entry';
import { pictures } from '../pictures';

/** Symptoms and conditions: the names, questions and pictures of everything that the searches find. */
export const reasonEntries = reasonsForCare.flatMap(({ code, name, spanish, type }) => {
  const picture = linkTo('Asset', code in pictures ? code : 'care');
  if (type === 'condition')
    return [
      entry('condition', code, { name, ...described(code), svg: picture, svgImage2: picture }, { name: spanish }),
    ];
  const english = { name, prompt: `Do you have ${lower(name)}?`, svgImage: picture, svgImage2: picture };
  const ofChild = { ...english, prompt: `Does your child have ${lower(name)}?` };
  return [
    entry('symptom', code, english, { name: spanish, prompt: `¿Tiene ${lower(spanish)}?` }),
    entry('pedsSymptom', code, ofChild, { name: spanish }),
  ];
});

/** The conditions that only an interview's results name. */
export const conditionEntries = Object.entries(conditionNames)
  .filter(([code]) => !reasonsForCare.some((reason) => reason.code === code))
  .map(([code, name]) => {
    const picture = linkTo('Asset', code in pictures ? code : 'care');
    return entry('condition', code, { name, ...described(code), svg: picture, svgImage2: picture });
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

function lower(name: string): string {
  return name.charAt(0).toLowerCase() + name.slice(1);
}
