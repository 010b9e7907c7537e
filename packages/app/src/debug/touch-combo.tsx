import { useEffect, useRef } from 'react';
import { TouchableWithoutFeedback, type TouchableWithoutFeedbackProps, View } from 'react-native';

const LONGEST_PAUSE = 7000;

interface TouchComboProps extends Omit<TouchableWithoutFeedbackProps, 'onPress'> {
  /** Told how many presses there were in a row, this one included. */
  onPress: (event: { combo: number }) => void;
}

/** A hidden switch: counts presses that follow one another, without showing that it can be pressed. */
export function TouchCombo({ onPress, children, ...rest }: TouchComboProps) {
  const combo = useRef(0);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(end.current), []);

  const press = () => {
    combo.current += 1;
    clearTimeout(end.current);
    end.current = setTimeout(() => {
      combo.current = 0;
    }, LONGEST_PAUSE);
    onPress({ combo: combo.current });
  };
  return (
    <TouchableWithoutFeedback {...rest} onPress={press}>
      <View>{children}</View>
    </TouchableWithoutFeedback>
  );
}
