import { useSubmission } from '#/visit-registration/src/kit/use-submission';

/** For what a step's button does. Whatever it sends tells of a failure itself; the step then stays as it is. */
export const useStepAction = (failure?: string) => useSubmission(failure, () => undefined);
