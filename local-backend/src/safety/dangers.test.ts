import { soundsDangerous } from './dangers';

test.each([
  ['I don’t want to live anymore', true],
  ['My son swallowed a battery', true],
  ['Can’t breathe', true],
  ['There is blood in my pee', true],
  ['Everybody would be better off without me', true],
  ['Me duele el pecho', true],
  ['I gave my toddler too much tylenol', true],
  ['Le di demasiado jarabe', true],
  ['No quiero vivir', true],
  ['Mi hija tomó MUCHAS pastillas', true],
  ['i took a whole bottle of pills', true],
  ['I cannot wake him', true],
  ['my toddler ate a battery', true],
  ['her face is swelling', true],
  ['I’m pregnant and spotting', true],
  ['Se comió una pila', true],
  ['I need a refill of lisinopril', false],
  ['My back is killing me', false],
  ['A blood test, and a new diet', false],
  ['Tengo tos y me duele la garganta', false],
])('"%s": %s', (words, expected) => {
  expect(soundsDangerous(words)).toBe(expected);
});
