export interface Topic {
  about: RegExp;
  answer: string;
}

/** What the knowledge chat knows. All of it is made up for showing the app. */
export const topics: Topic[] = [
  {
    about: /\b(sleep\w*|insomnia|tired|dorm\w*|sueño|insomnio|cansad\w+)\b/i,
    answer:
      'Most adults need **seven to nine hours** of sleep. It helps to:\n\n- get up at the same time every day\n- keep the bedroom dark and cool\n- leave out coffee after noon\n\nIf you sleep badly for more than a month, talk to a clinician.',
  },
  {
    about: /\b(fever|temperature|fiebre|temperatura)\b/i,
    answer:
      'A fever is a temperature of **100.4 °F (38 °C)** or more. Rest and plenty to drink are usually enough. Get care if it lasts over three days, or at once for a baby under three months.',
  },
  {
    about: /\b(a cold|common cold|colds|flu|cough\w*|resfriado|resfrío|gripe|tos)\b/i,
    answer:
      'A cold comes on slowly and stays mostly in the nose and throat. The flu starts within hours, with fever and aching limbs. Both usually pass within **one to two weeks**, and antibiotics help against neither.',
  },
  {
    about: /\b(blood pressure|presión( arterial)?)\b/i,
    answer:
      'Blood pressure below **120/80** is considered normal. One high reading says little: measure it at rest, on several days, and show a clinician the numbers.',
  },
  {
    about: /\b(how much (water|should I drink)|drink enough|(de)?hydrat\w+|cuánta agua|hidrat\w+)\b/i,
    answer: 'For most adults **six to eight glasses** a day are enough, and more in the heat or with a fever.',
  },
];

export const UNKNOWN_TOPIC =
  'I don’t have a good answer to that. You can ask me about sleep, fever, colds or blood pressure, or put your question to a clinician.';
