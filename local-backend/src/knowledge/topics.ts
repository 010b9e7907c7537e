/**
 * Holds the health topics of the knowledge chat as a fixed list. A typed question is matched
 * against the list to choose which topics become buttons, and the value of the pressed button
 * leads back to one entry, whose text is sent unchanged. Nothing is computed here.
 */
export interface Topic {
  /**
   * Shown on the button and sent back as its value. It must be unique, as the first match is
   * taken, and must not be none, the value of "Something else".
   */
  name: string;
  /** Further words that find it. */
  alsoKnownAs: string;
  /**
   * Markdown, with bold text and lists.
   */
  answer: string;
}

/** What the knowledge chat knows. All of it is made up for showing the app. */
export const topics: Topic[] = [
  {
    name: 'Sleep',
    alsoKnownAs: 'sleeping insomnia tired awake dormir duermo sueno insomnio cansancio',
    answer:
      'Most adults need **seven to nine hours** of sleep. It helps to:\n\n- get up at the same time every day\n- keep the bedroom dark and cool\n- leave out coffee after noon\n\nIf you sleep badly for more than a month, talk to a clinician.',
  },
  {
    name: 'Fever',
    alsoKnownAs: 'temperature fiebre temperatura calentura',
    answer:
      'A fever is a temperature of **100.4 °F (38 °C)** or more. Rest and plenty to drink are usually enough. Get care if it lasts over three days, or at once for a baby under three months.',
  },
  {
    name: 'Colds and the flu',
    alsoKnownAs: 'cold cough coughing resfriado gripe tos',
    answer:
      'A cold comes on slowly and stays mostly in the nose and throat. The flu starts within hours, with fever and aching limbs. Both usually pass within **one to two weeks**, and antibiotics help against neither.',
  },
  {
    name: 'Blood pressure',
    alsoKnownAs: 'hypertension presion arterial',
    answer:
      'Blood pressure below **120/80** is considered normal. One high reading says little: measure it at rest, on several days, and show a clinician the numbers.',
  },
  {
    name: 'Drinking enough',
    alsoKnownAs: 'water drink hydrated dehydrated agua beber hidratado',
    answer: 'For most adults **six to eight glasses** a day are enough, and more in the heat or with a fever.',
  },
];
