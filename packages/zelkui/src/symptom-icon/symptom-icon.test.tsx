import { render, screen, waitFor } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { Lottie } from '../lottie/lottie';
import { serveFiles } from '../test/serve-files';
import { Themed } from '../test/themed';
import { SymptomIcon } from './symptom-icon';

const animation = (nm: string) => JSON.stringify({ nm, w: 9, h: 9, layers: [] });

beforeEach(() =>
  serveFiles({
    picture: '<svg viewBox="0 0 9 9"><path d="M0 0"/></svg>',
    cough: animation('cough'),
    fever: animation('fever'),
    rash: animation('rash'),
    'another file': '{}',
    page: '<html></html>',
  }),
);

const shownAnimation = () => screen.UNSAFE_queryByType(Lottie)?.props.source;

test('the animation takes the picture’s place, and goes with its symptom', async () => {
  render(<SymptomIcon uri="picture" animation="cough" />, { wrapper: Themed });
  await waitFor(() => expect(shownAnimation()).toMatchObject({ nm: 'cough' }));

  screen.rerender(<SymptomIcon uri="picture" animation="fever" />);
  expect(shownAnimation()).toBeUndefined();
  screen.rerender(<SymptomIcon uri="picture" animation="rash" />);
  await waitFor(() => expect(shownAnimation()).toMatchObject({ nm: 'rash' }));
});

test.each(['another file', 'page', 'missing'])('the picture stays when the animation is %s', async (address) => {
  render(<SymptomIcon uri="picture" animation={address} />, { wrapper: Themed });
  await waitFor(() => expect(screen.UNSAFE_queryByType(Path)).not.toBeNull());
  expect(shownAnimation()).toBeUndefined();
});
