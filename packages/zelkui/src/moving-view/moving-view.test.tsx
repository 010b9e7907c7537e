import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { MovingView } from './moving-view.web';

test('a browser gets the steps of a movement as CSS', () => {
  const rising = { from: { opacity: 0, transform: [{ translateY: 10 }, { scale: 0.9 }] }, '50%': { opacity: 1 } };
  render(<MovingView testID="card" style={{ animationName: rising, animationDuration: '220ms' }} />);
  expect(StyleSheet.flatten(screen.getByTestId('card').props.style)).toEqual({
    animationDuration: '220ms',
    animationKeyframes: { from: { opacity: 0, transform: 'translateY(10px) scale(0.9)' }, '50%': { opacity: 1 } },
  });
});
