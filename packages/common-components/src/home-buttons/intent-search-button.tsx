import type { Intent } from '../intent-search/known-intents';
import { navigateToIntakeVisit } from '../intent-search/navigate-to-intent-search';
import { HomeButtonsIcons } from './home-buttons-icons';
import { PcOptionLine, type PcOptionLineProps } from './pc-option-line';

interface IntentSearchButtonProps extends Pick<PcOptionLineProps, 'title' | 'subtitle' | 'styles'> {
  getIntents: () => Intent[] | Promise<Intent[]>;
}

/** Starts a visit for one of the caller's own reasons. */
export function IntentSearchButton({ getIntents, ...line }: IntentSearchButtonProps) {
  return (
    <PcOptionLine
      {...line}
      testID="tab.chat.option.urgent.care"
      IconSvg={HomeButtonsIcons.BlueStethoscopeIcon}
      onPress={() => navigateToIntakeVisit(getIntents)}
    />
  );
}
