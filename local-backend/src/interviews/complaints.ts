import type { Complaint } from './complaint';
import { general } from './complaints/general';
import { medicationQuestion } from './complaints/medication-question';
import { soreThroat } from './complaints/sore-throat';

/** One file and one line a complaint. */
export const complaints: Complaint[] = [general, medicationQuestion, soreThroat];
