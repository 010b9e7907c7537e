import { fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { Themed } from '../test/themed';
import { InputPopup } from './input-popup';

const Answer = ({ onValueChange }: { onValueChange?: (value: unknown) => void }) => (
  <TextInput testID="answer" onChangeText={onValueChange} />
);

test('a cancelled value is gone, and "done" without a change reports none', () => {
  const onDone = jest.fn();
  const popup = (isVisible: boolean) => (
    <InputPopup isVisible={isVisible} onDone={onDone}>
      <Answer />
    </InputPopup>
  );
  const done = () => fireEvent.press(screen.getByTestId('chat_screen.tapToRespond'));
  const { rerender } = render(popup(true), { wrapper: Themed });
  fireEvent.changeText(screen.getByTestId('answer'), 'penicillin');
  rerender(popup(false));
  rerender(popup(true));
  done();
  fireEvent.changeText(screen.getByTestId('answer'), '');
  done();
  expect(onDone.mock.calls).toEqual([[undefined], ['']]);
});
