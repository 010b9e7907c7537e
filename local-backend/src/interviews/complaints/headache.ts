import type { Complaint } from '../complaint';
import { comparing } from '../offers';
import { oneCard } from '../questions/cards';
import { buttons, wayOut, yesNo } from '../questions/choices';
import { consent, disclaimer, notificationPrompt, notificationState } from '../questions/popups';

export const headache: Complaint = {
  code: 'headache',
  steps: [
    {
      id: 'understood',
      question: disclaimer('Before we begin', 'I can tell you what people like you had, but I **can’t diagnose**.'),
    },
    {
      id: 'guardian',
      when: ['child'],
      question: consent('Answering for a child', 'I am the parent or legal guardian of this child.'),
    },
    { id: 'blow', question: yesNo('Did it begin after a fall, or a blow to the head?') },
    {
      id: 'thinner',
      when: ['blow:yes'],
      question: yesNo({
        adult: 'Do you take a blood thinner, such as warfarin, Eliquis or Plavix?',
        child: 'Does {{name}} take a blood thinner, or bleed easily?',
      }),
    },
    {
      id: 'in_person',
      when: ['blow:yes'],
      question: wayOut(
        'After a blow to the head somebody has to look at it. **Please see a doctor or an urgent care center today.** Go to an emergency room at once if the headache gets worse, or with vomiting, confusion, a seizure, weakness, or if it’s hard to stay awake.',
        'Back to home',
        'go_to_home',
      ),
    },
    { id: 'sudden', question: yesNo('Did it come on all at once, within a minute?') },
    {
      id: 'since',
      question: buttons('How long has this been going on?', {
        today: 'Since today',
        days: 'For a few days',
        weeks: 'For weeks or longer',
      }),
    },
    {
      id: 'with',
      question: oneCard('What bothers the most besides the pain?', [
        'light_sensitivity',
        'vomiting',
        'runny_nose',
        'tiredness',
        'high_temperature',
      ]),
    },
    {
      id: 'sleep',
      when: ['adult'],
      question: buttons('How have you been sleeping?', { well: 'Well', little: 'Too little', worried: 'I lie awake' }),
    },
    { id: 'notifications', question: notificationState() },
    {
      id: 'allow_notifications',
      when: ['notifications:undetermined'],
      question: notificationPrompt('With notifications on, you’ll hear at once when a clinician writes.'),
    },
    { id: 'comparing', tell: () => [comparing()] },
  ],
  isTold: true,
  redFlags: ['sudden:yes', 'thinner:yes'],
  conditions: {
    tension_headache: { base: 5, 'sleep:worried': 2, 'with:vomiting': 0.2 },
    migraine: { base: 2, 'with:light_sensitivity': 6, 'with:vomiting': 4 },
    lack_of_sleep: { base: 1, 'sleep:little': 8, 'with:tiredness': 3 },
    viral_infection: { base: 1, child: 2, 'with:high_temperature': 8, 'with:runny_nose': 6 },
  },
  advice:
    '**What helps meanwhile**\n\n' +
    '- Water, and regular meals\n' +
    '- Rest in a quiet, dark room\n' +
    '- A break from screens\n' +
    '\n**See a clinician** if it keeps coming back, wakes from sleep, or follows a fall.',
  offersChoice: true,
};
