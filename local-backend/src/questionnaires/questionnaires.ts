import { beforeDelivery } from './forms/before-delivery';
import { edAssessment } from './forms/ed-assessment';
import { edReassessment } from './forms/ed-reassessment';
import { habits } from './forms/habits';
import { moodAssessment } from './forms/mood-assessment';
import { moodReassessment } from './forms/mood-reassessment';
import { sideEffects } from './forms/side-effects';
import type { Questionnaire } from './questionnaire';

/** Each has a file in `forms/`. */
export const questionnaires: Questionnaire[] = [
  moodAssessment,
  moodReassessment,
  edAssessment,
  edReassessment,
  habits,
  beforeDelivery,
  sideEffects,
];
