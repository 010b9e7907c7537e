import type { ServerOption } from '#/wire/src/messages/question';
import { say } from '../chats/say';
import { lastBloodPressure } from '../profile/health-records';
import { handOverSteps } from './complaint';
import { promise } from './promise';
import { answer, buttons, wayOut, yesNo } from './questions/choices';
import { type Question, type Script, tells, text } from './script';
import { emergencyStep, urgentStep } from './urgent-signs';

const PROMPT = {
  adult: 'Can you measure it now? Please sit quietly for five minutes first.',
  child: 'Can you measure it now? {{name}} should sit quietly for five minutes first.',
};

const LABELS = { entered: 'Enter a reading', later: 'Not right now' };

/** The app's form saves the readings itself, and answers when it is finished. */
const reading: Question = {
  ask(interview) {
    const data = { subtype: 'open-blood-pressure', value: 'entered' };
    const options: ServerOption[] = [
      { display: LABELS.entered, valueHandler: { type: 'value-override-wizard', data } },
      { value: 'later', display: LABELS.later },
    ];
    return [text(PROMPT, interview), say({ type: 'question', subtype: 'button', data: { options } })];
  },
  read({ data }, { patient }, askedAt) {
    if (data?.value === 'later') return ['later'];
    if (data?.value !== 'entered') return undefined;
    const measured = lastBloodPressure(patient.id, askedAt);
    // The form can be finished without a reading.
    if (!measured) return ['later'];
    const [upper, lower] = patient.isChild ? [140, 90] : [180, 120];
    const isVeryHigh = measured.systolic >= upper || measured.diastolic >= lower;
    return isVeryHigh ? ['entered', 'very_high'] : ['entered'];
  },
  samples: () => Object.entries(LABELS).map(([value, label]) => answer(value, label)),
};

/** The condition is known, so there are no results: the answers prepare the clinician. */
export const highBloodPressure: Script = {
  name: 'high_blood_pressure',
  steps: [
    {
      id: 'greeting',
      tell: tells({
        adult: 'Let’s see how your blood pressure is doing, {{name}}. I’ll ask a few questions for your clinician.',
        child: 'Let’s see how {{name}}’s blood pressure is doing. I’ll ask a few questions for the clinician.',
      }),
    },
    emergencyStep({ signs: ['alarm:yes'] }),
    urgentStep,
    {
      id: 'alarm',
      question: yesNo({
        adult: 'Do you have a severe headache, or trouble seeing?',
        child: 'Does {{name}} have a severe headache, or trouble seeing?',
      }),
    },
    { id: 'reading', question: reading },
    {
      id: 'very_high',
      when: ['reading:very_high'],
      question: wayOut(
        {
          adult:
            'That is dangerously high. Measure again in five minutes. **If it is still 180/120 or more, or you feel unwell, call 911.**',
          child:
            'That is very high for a child. Measure again in five minutes. **If it is still 140/90 or more, have {{name}} seen today. With a severe headache, vomiting or a seizure, call 911.**',
        },
        'Back to home',
        'go_to_home',
        'It’s lower now',
      ),
    },
    {
      id: 'medication',
      question: buttons(
        { adult: 'Do you take medication for it?', child: 'Does {{name}} take medication for it?' },
        { daily: 'Yes, every day', sometimes: 'Yes, but not every day', no: 'No' },
      ),
    },
    { id: 'promise', tell: tells(promise('high_blood_pressure')) },
    ...handOverSteps,
  ],
};
