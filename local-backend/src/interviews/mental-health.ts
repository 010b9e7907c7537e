import { handOverSteps } from './complaint';
import { promise } from './promise';
import { buttons, severalChoices, yesNo } from './questions/choices';
import { freeText } from './questions/inputs';
import { type Script, tells } from './script';
import { emergencyStep, urgentStep } from './urgent-signs';

/** Asks how somebody feels, for a clinician to read. It compares nobody with others, and ends in no results. */
export const mentalHealth: Script = {
  name: 'behavioral_health',
  steps: [
    {
      id: 'greeting',
      tell: tells({
        adult: 'It’s good that you’re here, {{name}}. A few questions help your clinician to help you.',
        child: 'It’s good that you ask for {{name}}. A few questions help your clinician to help.',
      }),
    },
    emergencyStep({ goOn: 'Nobody is in danger now' }),
    urgentStep,
    {
      id: 'feelings',
      question: severalChoices(
        { adult: 'How have you been feeling lately?', child: 'How has {{name}} been feeling lately?' },
        {
          low: 'Low or sad',
          worried: 'Worried or on edge',
          overwhelmed: 'Overwhelmed',
          irritable: 'Easily annoyed',
          lonely: 'Lonely',
        },
      ),
    },
    {
      id: 'since',
      question: buttons('How long has it been like this?', {
        days: 'For some days',
        weeks: 'For some weeks',
        months: 'For months or longer',
      }),
    },
    {
      id: 'burden',
      question: buttons('How much does it get in the way of everyday life?', {
        little: 'A little',
        some: 'Quite a bit',
        much: 'Very much',
      }),
    },
    {
      id: 'harm',
      question: yesNo({
        adult: 'Have you thought of hurting yourself, or of not wanting to live?',
        child: 'Has {{name}} spoken of hurting themselves, or of not wanting to live?',
      }),
    },
    {
      id: 'crisis',
      when: ['harm:yes'],
      tell: tells(
        'Thank you for telling me. You don’t have to wait for help: **call or text 988** at any hour to talk to a counselor.',
        'If anybody is in danger now, **call 911**. Please don’t stay alone with this.',
      ),
    },
    { id: 'more', question: freeText('What would you like your clinician to know?') },
    { id: 'promise', tell: tells(promise('mood')) },
    ...handOverSteps,
  ],
};
