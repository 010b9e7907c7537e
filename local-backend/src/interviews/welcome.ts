import { wayOut } from './questions/choices';
import { date, email, gender, name } from './questions/inputs';
import { type Script, tells } from './script';

/** Asks for what the account lacks. The app's analytics know these steps by their sources. */
export const welcome: Script = {
  name: 'interview_onboarding',
  steps: [
    {
      id: 'welcome',
      when: ['lacks_name'],
      tell: tells(
        'Hi, and welcome!',
        'I compare your answers with those of people like you, so first: a little about you.',
      ),
    },
    { id: 'welcome_existing', unless: ['lacks_name'], tell: tells('Welcome back, {{name}}!') },
    { id: 'name_input', when: ['lacks_name'], question: name('What’s your name?'), saves: 'name' },
    {
      id: 'biological_sex',
      when: ['lacks_gender'],
      question: gender('What sex were you assigned at birth, {{name}}?'),
      saves: 'gender',
    },
    {
      id: 'dob_input',
      when: ['lacks_dob'],
      question: date('When were you born?', { isAdultBirthDate: true, sideEffect: 'saveBirthDate' }),
      saves: 'dob',
    },
    {
      id: 'email_input',
      when: ['lacks_login'],
      question: email('With an email address you can log in again on any phone. Would you like to add one?'),
    },
    {
      id: 'continue_button',
      question: wayOut(
        'That’s all I need, {{name}}. Whenever something is wrong, tell me about it.',
        'Let’s go',
        'completeFromWebOnboarding',
      ),
    },
  ],
};
