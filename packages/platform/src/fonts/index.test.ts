import { fonts } from './index';

jest.mock('expo-asset', () => ({ Asset: { fromModule: (file: number) => ({ uri: `/assets/${file}.ttf` }) } }));

/** As Firefox has it, which reads a family's name like a style sheet's. */
class StrictFace {
  readonly status: string;
  constructor(readonly family: string) {
    this.status = /^("[^"]+"|[a-z_-][\w -]*)$/i.test(family) ? 'unloaded' : 'error';
  }
  load = async () => this;
}

test('a family whose name is no identifier loads in each browser', async () => {
  const drawn = new Set<StrictFace>();
  Object.assign(globalThis, { FontFace: StrictFace, document: { fonts: drawn } });
  await fonts.load({ 'Sofia Pro': 1, 'PloniDL1.1AAA-Light': 2 });
  expect([...drawn].map(({ family, status }) => [family, status])).toEqual([
    ['Sofia Pro', 'unloaded'],
    ['"PloniDL1.1AAA-Light"', 'unloaded'],
  ]);
});
