import '#/testing/src/app';

import type { CompletionStep } from '#/wire/src/chat';
import { calculateAgeText, getChatSubTitle, getChatTitle, getGenderText, type HeaderFacts } from './header-texts';

const steps = (length: number): CompletionStep[] =>
  Array.from({ length }, (_, index) => ({
    title: { type: 'appString', value: 'common.age' },
    step_position: index + 1,
  }));

test.each<[HeaderFacts, string | undefined]>([
  [{ subject: 'onboarding', visitType: 'intake' }, undefined],
  [{ visitType: 'assessment', titleTemplate: 'Cough', completionSteps: [] }, 'Cough'],
  [{ titleTemplate: 'Cough', completionSteps: [], doctorName: 'Dr. Lee' }, 'Chat with a clinician'],
  [{ titleTemplate: 'Cough', doctorName: 'Dr. Lee' }, 'Chatting with Dr. Lee'],
])('the title of %j is %s', (facts, title) => {
  expect(getChatTitle(facts)).toBe(title);
});

test.each<[HeaderFacts, RegExp | undefined]>([
  [{ completionSteps: steps(4), completion: 0 }, /^Step 1\/4 - Age$/],
  [{ completionSteps: steps(4), completion: 0.51 }, /^Step 3\/4/],
  [{ completionSteps: steps(3), completion: 2 / 3 }, /^Step 2\/3/],
  [{ completionSteps: steps(4), completion: 1, plm: 500 }, undefined],
  [{ plm: 0 }, undefined],
  [{ plm: 500, doctorName: 'Dr. Lee' }, undefined],
  [{ plm: 3 }, /^< 10 \w/],
])('subtitle %#', (facts, subtitle) => {
  expect(getChatSubTitle(facts)).toEqual(subtitle && expect.stringMatching(subtitle));
});

test.each<[HeaderFacts['headerData'], string | undefined, string]>([
  [{ gender: 'male', age: 9 }, 'Male', 'Age: 9'],
  [{ plm_text: 'chat.plm.counted' }, 'Female', 'Age: 39'],
  [undefined, 'Female', 'Age: 39'],
])('where the chat says %j of its patient, her own record tells the rest: %s, %s', (headerData, gender, age) => {
  const ana = { gender: 'female', age: 39 } as const;
  expect([getGenderText({ headerData }, ana), calculateAgeText({ headerData }, ana)]).toEqual([gender, age]);
});
