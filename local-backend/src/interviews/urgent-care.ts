import { helpFor } from '../safety/dangers';
import { patientStep } from './complaint';
import { ownWords } from './questions/inputs';
import type { Script } from './script';

/** Which interview the member's own words call for. The first match wins. */
const WORDS: Array<[script: string, words: RegExp]> = [
  [
    'mental_health',
    /\b(anxi|depress|panic|suicid|kill myself|low mood|hopeless|burn(ed|t)?[ -]?out\b|psycholog|psychiatr|counsel(or|ing)|(?<!(physical|speech|hormone|radiation) )therap(y|ist))/i,
  ],
  [
    'mental_health',
    /\b(feel\w*|felt|seems?|i(’|')?m|i am|been) ((so|very|really|always) )?(sad|lonely|stressed)\b|\b(feel(ing|s)?|felt) ((so|very|really) )?(low|down)\b/i,
  ],
  [
    'mental_health',
    /\b(ansi(edad|os)|depr[ei]|triste|p[aá]nico|desanimad|p?sic[oó]log|psiquiatr|terapeuta|terapia\b(?! f[ií]sica)|estresad)|[aá]nimos?\b/i,
  ],
  ['sore_throat', /\b(throat|tonsil|garganta)/i],
  ['ear_pain', /\b(ears?\b|earache|o[ií]dos?\b|orejas?\b)/i],
  ['headache', /\b(head ?ache|migraine|my head|cabeza|jaqueca|migraña)/i],
  ['stomach_pain', /\b(stomach|belly|tummy|abdom|est[oó]mago|barriga|panza|vientre)/i],
  ['back_pain', /\b(back ?(ache|pain|hurt)|(my|lower|upper) back|espalda)/i],
  ['rash', /\b(rash|hives|itch|sarpullido|ronchas|picaz[oó]n|comez[oó]n)/i],
  ['cough', /\b(cough|tos(er|e|o)?\b)/i],
];

export function complaintIn(words: string): string | undefined {
  return WORDS.find(([, pattern]) => pattern.test(words))?.[0];
}

/** Finds out who is ill and what is wrong. The interview on that complaint takes over. */
export const urgentCare: Script = {
  name: 'urgent_care',
  goesOnWith: 'complaint',
  steps: [
    patientStep,
    {
      id: 'complaint',
      question: ownWords(
        {
          adult: 'Hello {{name}}. What’s wrong? Tell me in your own words.',
          child: 'What’s wrong with {{name}}? Tell me in your own words.',
        },
        (words) => (helpFor(words) === 'crisis' ? 'mental_health' : (complaintIn(words) ?? 'general')),
      ),
      saves: 'topic',
    },
  ],
};
