import { TAP_TO_RESPOND } from '../../constants';
import { OptionButton, OptionColumn } from '../question/footers/option-button';

/** The one button of an input area that answers, or opens what does. */
export function AnswerButton({ title, onPress }: { title: string | undefined; onPress: () => void }) {
  return (
    <OptionColumn>
      <OptionButton kind="submit" testID={TAP_TO_RESPOND} title={title} onPress={onPress} />
    </OptionColumn>
  );
}
