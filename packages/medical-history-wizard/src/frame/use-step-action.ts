import { useNavigation } from '@react-navigation/core';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { useOneTask } from '#/zelkui/src/decorators/use-one-task';

export type RunAction = (action: () => void | Promise<void>) => Promise<void>;

/** Runs what a press on a step does. Presses are also ignored once the step has been left: a double tap saves once. */
export function useStepAction(activity: ComponentWithActivityProps): RunAction {
  const navigation = useNavigation();
  const { run } = useOneTask(activity);
  return async (action) => {
    if (navigation.isFocused()) await run(action);
  };
}
