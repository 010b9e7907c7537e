import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { useOneTask } from '#/zelkui/src/decorators/use-one-task';

/** Sends what a prompt asked for, behind the busy overlay. A second tap meanwhile sends nothing and has no result. */
export function useSubmission(activity: ComponentWithActivityProps) {
  // A login may lead on to an onboarding, which covers the prompt for as long as the person thinks.
  useIsFocusEffect({ onDidBlur: activity.hideActivity });
  return useOneTask(activity).run;
}
