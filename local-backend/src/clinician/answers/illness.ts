import { ORDERS } from '../../care-plan/write-care-plan';
import type { ConditionCode } from '../../interviews/conditions';
import { type Asked, because, fits, IN_PERSON, profileOf, type Topic, WRITE_AGAIN } from './topic';

const BY_AIR =
  'It spreads through the air and on hands, most of all in the first days. Wash hands often, share no cups or towels, and stay home as long as there is a fever.';

/** Nobody can catch what isn't listed. */
const spreads: Partial<Record<ConditionCode, string>> = {
  acute_bronchitis: BY_AIR,
  common_cold: BY_AIR,
  covid_19: BY_AIR,
  flu: BY_AIR,
  pneumonia: BY_AIR,
  viral_infection: BY_AIR,
  middle_ear_infection: 'Nobody can catch the ear infection itself, only a cold that came with it: wash hands often.',
  mononucleosis: 'It spreads through saliva: no kissing, and no shared cups or cutlery, for some weeks.',
  ringworm: 'It spreads by touch. Cover it, and share no towels, clothes or brushes until it has healed.',
  stomach_flu:
    'It spreads very easily. Wash hands with soap, and stay home until two days after the last vomiting or diarrhea.',
  strep_throat: 'It spreads until a full day after the first antibiotic. Share no cups or towels until then.',
};

export const contagion: Topic = {
  about:
    /\b(conta[gj]\w+|infectious|infect others|catch (it|this)|(pass|give) it (on|to)|spread\w* to (others?|other people|my (kids?|children|family|husband|wife|partner|baby))|kiss|hug|near (my|the) (baby|kids?|family)|next to|same bed|se pega|pegar\w*|besar|abrazar)\b/,
  answer(asked) {
    const { condition } = asked;
    if (condition) return [...because(asked), spreads[condition] ?? 'Nobody can catch that.'];
    return ['I can’t tell before we know what it is. To be safe, wash hands often, and share no cups or towels.'];
  },
};

export const emergencyRoom: Topic = {
  about: /\b(emergency room|(the|an) er|hospital|urgent care|emergencias|urgencias)\b/,
  answer: whetherSerious,
};

/** What it is, how it goes on, and what everyday life may look like meanwhile. */
export const illnessTopics: Topic[] = [
  { about: /\b(fever|temperature|fiebre|temperatura)\b/, answer: fever },
  {
    about: /\b(vaccin\w+|flu shot|booster|vacuna\w*)\b/,
    answer: 'Doctors’ offices and pharmacies give it, often without an appointment. Wait until there is no fever.',
  },
  {
    about: /\b(swim\w*|pool|shower|bath\w*|nadar|alberca|piscina|duch\w+|ban(o|ar|arme|arse))\b/,
    answer: water,
  },
  {
    about:
      /\b(gym|exercise|work(ing)? ?out|run|running|sports?|soccer|sit|plays?|outside|lift|bend|move|walk|rest|gimnasio|ejercicio|deporte|correr|jugar|cargar|mover\w*|caminar|reposo)\b/,
    answer: sport,
  },
  {
    about:
      /\b(school|daycare|(to|from|at|off|miss) work|can \w+ work|office|class|stay home|escuela|colegio|guarderia|trabaj\w+|quedar\w* en casa)\b/,
    answer: backToWork,
  },
  {
    about: /\b(driv(e|ing)|conducir|manejar)\b/,
    answer: 'Driving is fine unless it hurts to move, or something makes you drowsy or dizzy.',
  },
  {
    about: /\b(smok\w+|vap(e|ing)|fumar|vapear)\b/,
    answer: 'Better without: smoke makes everything heal more slowly.',
  },
  {
    about: /\b(heat(ing pad)?|ice(?! cream)|hielo|calor)\b/,
    answer: 'Ice on the first two days, with a cloth between, and warmth after that. Twenty minutes at a time.',
  },
  {
    about:
      /\b(gargl\w+|massage|stretch\w*|masajes?|estir\w+|salt water|humidifier|gargaras|agua con sal|humidificador)\b/,
    answer: 'That helps many people, and does no harm.',
  },
  {
    about: /\b(scratch|sun|makeup|lotion|perfume|rascar\w*|sol|maquillaje)\b/,
    answer: 'Keep that away from the skin until it has healed. A cool, damp cloth calms it.',
  },
  {
    about: /\b(fly|flight|plane|travel|volar|vuelo|avion|viaj\w+)\b/,
    answer: 'Flying is fine without a fever. With a blocked ear or nose it hurts: wait until that is clear again.',
  },
  {
    about: /\b(coffee|cafe)\b/,
    answer: ({ child }) => [
      child ? 'Coffee isn’t for children.' : 'Up to three cups a day are fine for most adults, and two in pregnancy.',
    ],
  },
  {
    about:
      /\b(won'?t|can'?t|cannot|doesn'?t|not|refus\w+|no (quiere|puede|puedo)|keep \w+ down)\b( \w+){0,2} (eat|drink|comer|beber|tomar (agua|nada|leche)|down)\b/,
    answer:
      'Eating can wait for a day, drinking can’t: take it in small sips, every few minutes. Without urine for eight hours it has to be looked at in person today.',
  },
  {
    about: /\b(eat|food|diet|soup|ice cream|drink|comer|comida|dieta|beber)\b/,
    answer: 'Whatever goes down easily, in small portions, and plenty to drink.',
  },
  { about: /\b(serious|danger\w*|worr(y|ied)|grave|peligro\w*|preocup\w+)\b/, answer: whetherSerious },
  {
    about:
      /\b(come back|see you again|follow.?up|check(ed)? again|(gets?|getting) worse|spread\w*|doesn't (help|get better|work)|not better|see (a|the|my|his|her)( regular| family)? doctor|in person|watch (out )?for|know (if|when)|en persona|al (medico|doctor)|volver a (consult\w+|ver\w*)|empeora\w*|no (mejor\w+|se (me )?quita))\b/,
    answer: ({ condition }) => [WRITE_AGAIN, ...(condition ? warningsOf(condition) : [])],
  },
  {
    about:
      /\b(how (long|soon|many days)|when (will|does|can|am)|(get|feel) better|go away|heal(s|ed|ing)?|better (fast|soon)\w*|(will|does|can) \w+ last|hearing|scar|cuanto (tiempo|dura|tarda)|cuantos dias|cuando|cicatriz|se (me |le )?(va a )?quit\w+)\b/,
    answer({ condition }) {
      const recovery = condition && profileOf(condition).course?.recovery;
      return recovery ? [recovery.title, recovery.text] : ['That differs from person to person.', WRITE_AGAIN];
    },
  },
  {
    about: /\b(covid\w*|coronavirus)\b/,
    answer: 'A home test from any drugstore shows it within half an hour. Take one today, and another in two days.',
  },
  { about: /\b(tests?|swab|x-?rays?|scan|mri|blood work|prueba|radiografia|analisis)\b/, answer: whetherToTest },
  {
    about: /\b(why|caus\w+|come from|how did (i|he|she|we) (get|catch)|fault|por que|de donde|culpa)\b/,
    answer: ({ condition }) => [condition ? profileOf(condition).more : IN_PERSON],
  },
  {
    about: /\b(photo|picture|foto)\b/,
    answer: ({ condition }) => ['Thank you, I have your photo.', condition ? fits(condition) : IN_PERSON],
  },
  {
    about:
      /\bdiagnos\w+|\bwhat (do|does|could|can) \w+ (have|be)\b(?! to)|\bwhat have i got\b|\bwhat (is it|is this)\W*$|\bwhat's (this|wrong)\b|\b(is|could) (it|this) (be )?(a |an |the )?\w+( \w+)?\W*$|\b(strep|mono|flu|infection|infected|pneumonia|bronchitis|sinusitis|cancer|allerg(y|ic)|eczema|shingles|scabies|disc|gripe|infeccion|neumonia|bronquitis|alergi\w+)\b|\bque ((tengo|tiene)\b(?! que)|(puede ser|es esto)\b)/,
    answer: ({ condition }) => (condition ? [fits(condition), profileOf(condition).summary] : [IN_PERSON]),
  },
  {
    about:
      /\b(what|anything|something|how|can you|could you|que|como|algo)\b.*\b(do|helps?|treat\w*|cure|rid|recommend|suggest|advi[cs]e|recomiend\w+|aconsej\w+|hacer|hago|ayud\w+|sirve|curar?)\b/,
    answer: ({ condition }) => [
      (condition && profileOf(condition).course?.treatment) ??
        'Rest, drink enough, and leave out whatever makes it worse.',
      WRITE_AGAIN,
    ],
  },
];

const NOT_RULED_OUT =
  'I can’t rule that out from here. If it gets worse quickly, have it looked at in person today. In an emergency, call 911.';

function whetherSerious({ condition }: Asked): string[] {
  return condition ? [fits(condition), ...warningsOf(condition)] : [NOT_RULED_OUT];
}

function warningsOf(condition: ConditionCode): string[] {
  const warnings = profileOf(condition).course?.warnings.map((warning) => `- ${warning}`) ?? [];
  return warnings.length ? [`Get care right away for any of these:\n${warnings.join('\n')}`] : [];
}

function fever({ child, patient: { months = 0, isPregnant } }: Asked): string[] {
  if (child && months < 24) {
    return [
      'Under the age of two, a fever that lasts more than a day should be seen in person, and under three months any fever, at once.',
    ];
  }
  if (isPregnant)
    return ['In pregnancy, please call about any fever today: whoever looks after you can tell what to do.'];
  return [
    child
      ? 'A fever begins at 100.4 °F (38 °C). From 104 °F (40 °C) on, or after three days, have it looked at in person that day.'
      : 'A fever begins at 100.4 °F (38 °C). From 103 °F (39.4 °C) on, or after three days, have it looked at in person that day.',
  ];
}

function backToWork({ condition }: Asked): string[] {
  if (condition === 'strep_throat')
    return ['Work and school are fine after a full day of antibiotics, without a fever.'];
  if (condition && !spreads[condition]) return ['Work and school are fine, as much as feels right.'];
  return ['Work and school are fine once a full day has passed without a fever, and without medicine against it.'];
}

const BACK: Array<ConditionCode | undefined> = ['muscle_strain', 'poor_posture', 'sciatica'];

function sport({ chat, condition }: Asked): string[] {
  if (chat.subject === 'back_pain' || BACK.includes(condition)) {
    return ['Keep moving gently, and lift nothing heavy for now. Staying in bed makes a back stiff.'];
  }
  if (condition === 'mononucleosis')
    return ['No contact sports and no heavy lifting for a month, to protect the spleen.'];
  if (condition === 'ringworm') return ['Keep it covered, and leave out contact sports until it has healed.'];
  return ['Gently, once there has been no fever for a day. Stop if it makes things worse.'];
}

function water({ chat, condition }: Asked): string[] {
  const isEar = chat.subject === 'ear_pain' || condition === 'middle_ear_infection' || condition === 'swimmers_ear';
  if (isEar) return ['Keep the ear dry until it has healed: no swimming, and no water in it in the shower.'];
  return ['A lukewarm shower is fine. Wait with swimming until it has healed.'];
}

function whetherToTest(asked: Asked): string[] {
  const { condition } = asked;
  if (!condition) return [IN_PERSON];
  const { lab, imaging } = ORDERS[condition] ?? {};
  const answer =
    lab || imaging
      ? 'A test makes sense. The order is in the care plan after this visit.'
      : 'No test is needed now: it wouldn’t change what helps.';
  return [...because(asked), answer];
}
