import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import type { Analytics } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { setDefaultLinkHandler } from '../links/link-handler';
import { Themed } from '../test/themed';
import { Markdown } from './markdown';

const trackUrlPress = jest.fn(async () => {});
const analytics: Analytics = Object.assign(Object.create(null), { trackUrlPress });
Container.registerProvider(Ids.Analytics, () => analytics);

const open = jest.fn(async () => {});
beforeEach(() => {
  jest.clearAllMocks();
  setDefaultLinkHandler(open);
});

const ADDRESS = 'https://health.example/a__b';

test('a link shows its whole text, is reported and opens its own address', () => {
  render(
    <Markdown selectedIntents={['cough']} useWebviewToOpenLinks>
      {`By going on you accept [our **terms** of use](${ADDRESS}).`}
    </Markdown>,
    { wrapper: Themed },
  );
  fireEvent.press(screen.getByRole('link', { name: 'our terms of use' }));
  expect(trackUrlPress).toHaveBeenCalledWith({
    url: ADDRESS,
    ctaText: 'our terms of use',
    selected_intent_id: ['cough'],
  });
  expect(open).toHaveBeenCalledWith(ADDRESS, { useWebview: true, linkContentType: undefined });
});

test('an action can stand in place of the link', () => {
  const act = jest.fn();
  render(
    <Markdown additionalFuncOnLinksPress={act} replaceLinksOnPress>
      {`[more](${ADDRESS})`}
    </Markdown>,
    { wrapper: Themed },
  );
  fireEvent.press(screen.getByRole('link'));
  expect(act).toHaveBeenCalledTimes(1);
  expect(trackUrlPress).not.toHaveBeenCalled();
  expect(open).not.toHaveBeenCalled();
});

test('a link that does not open disturbs nobody', async () => {
  open.mockRejectedValueOnce(new Error('no browser'));
  render(<Markdown>{`[more](${ADDRESS})`}</Markdown>, { wrapper: Themed });
  await act(async () => fireEvent.press(screen.getByRole('link')));
  screen.getByText('more');
});

test('strong words are set in the bold face, lists line by line', () => {
  render(<Markdown>{'Take __two__ a day:\n\n- in the morning\n- at night'}</Markdown>, { wrapper: Themed });
  expect(StyleSheet.flatten(screen.getByText('two').props.style).fontFamily).toBe('sofiapro-bold');
  expect(screen.getAllByText('•')).toHaveLength(2);
  screen.getByText('at night');
});

test('a limit on lines holds for the whole text, not for each of its blocks', () => {
  render(
    <Markdown numberOfLines={2} isTextWithDirection={false}>
      {`# Dose\n\nTake two:\n\n1. early\n2. late\n\n> See [more](${ADDRESS})`}
    </Markdown>,
    { wrapper: Themed },
  );
  expect(screen.getByText('Dose Take two: 1. early 2. late See more')).toHaveProp('numberOfLines', 2);
  screen.getByRole('link', { name: 'more' });
});

test.each([undefined, null, ''])('%j draws nothing', (text) => {
  render(<Markdown testID="text">{text}</Markdown>, { wrapper: Themed });
  expect(screen.queryByTestId('text')).toBeNull();
});
