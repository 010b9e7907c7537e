import { act, renderHook } from '@testing-library/react-native';
import { settle } from '#/testing/src/settle';
import { useKeptForm } from './use-kept-form';

const known = { name: 'Ana' };

async function opens(wouldBegin = known) {
  const page = renderHook(() => useKeptForm('chat/form', wouldBegin));
  await act(() => settle());
  return page;
}

test.each([
  ['is there again', ['Anabel'], known, 'Anabel'],
  ['is not, once it was taken back', ['Anabel', 'Ana'], known, 'Ana'],
  ['gives way to what is known by now', ['Anabel'], { name: 'Anna' }, 'Anna'],
])('what was typed %s', async (_, typed, knownLater, shown) => {
  const { result, unmount } = await opens();
  for (const name of typed) act(() => result.current[1]({ name }));
  unmount();
  const again = await opens(knownLater);
  expect(again.result.current[0]).toEqual({ name: shown });
});
