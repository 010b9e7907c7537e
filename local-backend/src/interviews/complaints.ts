import type { Complaint } from './complaint';
import { backPain } from './complaints/back-pain';
import { cough } from './complaints/cough';
import { earPain } from './complaints/ear-pain';
import { general } from './complaints/general';
import { headache } from './complaints/headache';
import { medicationQuestion } from './complaints/medication-question';
import { rash } from './complaints/rash';
import { soreThroat } from './complaints/sore-throat';
import { stomachPain } from './complaints/stomach-pain';
import { urinaryTractInfection } from './complaints/urinary-tract-infection';

/** One file and one line a complaint. */
export const complaints: Complaint[] = [
  backPain,
  cough,
  headache,
  earPain,
  rash,
  stomachPain,
  general,
  medicationQuestion,
  soreThroat,
  urinaryTractInfection,
];
