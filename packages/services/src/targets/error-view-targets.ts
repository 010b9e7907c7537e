/*
 * Names the tracked error views.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What `trackErrorView` takes. */
export const ErrorViewTargets = lowerCaseValues(['CARE_PLAN_ERROR']);

/**
 * With one key, just the literal 'care_plan_error'.
 */
export type ErrorViewTarget = (typeof ErrorViewTargets)[keyof typeof ErrorViewTargets];
