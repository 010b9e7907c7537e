import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { mapNavigationToProps } from './map-navigation-to-props';
import type { SafePromise } from './use-safe-promise';
import { withCancelBack } from './with-cancel-back';
import { type FocusProps, withFocus } from './with-focus';
import { withSafePromise } from './with-safe-promise';

const Plain = () => <Text>plain</Text>;

/**
 * The defaults make a missing property visible: `untitled` or `empty` shows that neither the
 * parent nor the route gave a value.
 */
const Described = ({ title = 'untitled', body = 'empty' }: { title?: string; body?: string }) => (
  <Text>
    {title}, {body}
  </Text>
);
const Item = mapNavigationToProps(Routes.QuestionDisclaimer, ['title', 'body'])(Described);

// @ts-expect-error The route is unknown.
mapNavigationToProps('nowhere', []);
// @ts-expect-error The route has no such parameter.
mapNavigationToProps(Routes.QuestionDisclaimer, ['subtitle']);
// @ts-expect-error The component doesn't take the parameter.
mapNavigationToProps(Routes.QuestionDisclaimer, ['title', 'onDone'])(Described);
// @ts-expect-error The component takes the parameter with another type.
mapNavigationToProps(Routes.QuestionDisclaimer, ['title'])((_: { title?: number }) => null);
// @ts-expect-error The component requires what a caller may leave out.
mapNavigationToProps(Routes.QuestionDisclaimer, ['title'])((_: { title: string }) => null);

const List = () => (
  <>
    <Item />
    <Item title="own" />
    <Item title={undefined} body="own" />
  </>
);

// The route carries `title: 'route'`. The first item takes it, the second keeps its own, and the
// third counts as unset because its title is `undefined`. The parameter `other` isn't listed and
// is left out.
test('a parameter of the screen becomes a property, unless the parent sets one', async () => {
  await renderApp({ [Routes.HomeTab]: { component: Plain }, [Routes.Offer]: { component: List } });
  act(() => void NavService.navigateByName(Routes.Offer, { title: 'route', other: 1 }));
  expect(screen.getAllByText(/, /).map((text) => text.children.join(''))).toEqual([
    'route, empty',
    'own, empty',
    'route, own',
  ]);

  // Drawn outside any screen there is no route to read, so the title falls back to the component's
  // default.
  render(<Item body="nowhere" />);
  expect(screen.getByText('untitled, nowhere')).toBeTruthy();
});

/**
 * One screen for each setting: an ordinary one, a wizard step, and one that passes the press on.
 */
const steps = {
  [Routes.QuestionConsent]: withCancelBack(false)(Plain),
  [Routes.Offer]: withCancelBack(true)(Plain),
  [Routes.AppChat]: withCancelBack(false, true)(Plain),
};

// `consumed` is the answer to the first press, while `cancels` and `stays` are read after the
// second. A forced screen consumes the press yet stays; a wizard step that isn't the first stays
// because it declines the press.
test.each([
  [Routes.QuestionConsent, {}, { cancels: 1, stays: false, consumed: true }],
  [Routes.QuestionConsent, { forceSubmit: true }, { cancels: 0, stays: true, consumed: true }],
  [Routes.Offer, { first: true }, { cancels: 1, stays: false, consumed: true }],
  [Routes.Offer, {}, { cancels: 0, stays: true, consumed: false }],
  [Routes.AppChat, {}, { cancels: 0, stays: true, consumed: false }],
])('hardware back on %s with %j', async (route, params, expected) => {
  // The home tab lies beneath the tested screen, so that leaving it has somewhere to go.
  await renderApp({ [Routes.HomeTab]: { component: Plain }, [route]: { component: steps[route] } });
  const onCancel = jest.fn();
  act(() => void NavService.navigateByName(route, { ...params, onCancel }));
  let consumed = false;
  act(() => {
    consumed = handleHardwareBack();
  });
  // The second press proves that `onCancel` runs once at most, and that a screen which held the
  // first press holds the next one too.
  act(() => void handleHardwareBack());
  const stays = openScreens()?.at(-1) === route;
  expect({ cancels: onCancel.mock.calls.length, stays, consumed }).toEqual(expected);
});

test('a promise whose component has gone is cancelled, whatever becomes of it', async () => {
  let safely: SafePromise = (promise) => promise;
  const Loading = withSafePromise(({ safePromise }: { safePromise: SafePromise }) => {
    // Hands the function out of the component, so the test can call it before and after
    // unmounting.
    safely = safePromise;
    return null;
  });
  const { unmount } = render(<Loading />);
  await expect(safely(Promise.resolve('in time'))).resolves.toBe('in time');
  // The timer is still pending when the component unmounts, so the cancellation wins the race. Had
  // the promise resolved instead, `catch` would be skipped and the expectation of `true` would
  // fail.
  const late = safely(new Promise((resolve) => setTimeout(resolve, 10)));
  unmount();
  await expect(late.catch(isCancelled)).resolves.toBe(true);
});

test('a field knows whether it has the focus', () => {
  const Field = withFocus(({ isFocused, ...events }: FocusProps) => (
    <TextInput placeholder={isFocused ? 'typing' : 'idle'} {...events} />
  ));
  // Only `onBlur` is passed, so the test also covers a focus event without a handler from the
  // parent.
  const onBlur = jest.fn();
  render(<Field onBlur={onBlur} />);
  fireEvent(screen.getByPlaceholderText('idle'), 'focus');
  // Finding the field by `typing` already asserts that the focus event changed the state.
  fireEvent(screen.getByPlaceholderText('typing'), 'blur');
  expect(screen.getByPlaceholderText('idle')).toBeTruthy();
  expect(onBlur).toHaveBeenCalledTimes(1);
});
