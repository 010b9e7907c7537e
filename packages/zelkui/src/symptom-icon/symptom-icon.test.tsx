import { render, screen, waitFor } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { Lottie } from '../lottie/lottie';
import { Themed } from '../test/themed';
import { SymptomIcon } from './symptom-icon';

const picture = 'data:image/svg+xml,<svg viewBox="0 0 9 9"><path d="M0 0"/></svg>';
const animation = (name: string) =>
  `data:application/json,${JSON.stringify({ v: '5', fr: 60, ip: 0, op: 9, w: 9, h: 9, assets: [], layers: [], nm: name })}`;

const shownAnimation = () => {
  const source = screen.UNSAFE_queryByType(Lottie)?.props.source;
  return source && 'nm' in source ? source.nm : undefined;
};

test('the animation takes the picture’s place, and goes with its symptom', async () => {
  render(<SymptomIcon uri={picture} animation={animation('cough')} />, { wrapper: Themed });
  await waitFor(() => expect(shownAnimation()).toBe('cough'));

  screen.rerender(<SymptomIcon uri={picture} animation={animation('fever')} />);
  expect(shownAnimation()).toBeUndefined();
  screen.rerender(<SymptomIcon uri={picture} animation={animation('rash')} />);
  await waitFor(() => expect(shownAnimation()).toBe('rash'));
});

test.each(['data:application/json,{}', 'data:text/html,<html/>'])(
  'the picture stays when %p is no animation',
  async (url) => {
    render(<SymptomIcon uri={picture} animation={url} />, { wrapper: Themed });
    await waitFor(() => expect(screen.UNSAFE_queryByType(Path)).not.toBeNull());
    expect(shownAnimation()).toBeUndefined();
  },
);
