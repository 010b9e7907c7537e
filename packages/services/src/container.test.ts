import { Container } from './container';
import { Ids } from './ids';

const att = () => ({ isGranted: async () => true, requestPermission: async () => true });

test('a singleton is made once, at the first request', () => {
  const factory = jest.fn(att);
  Container.registerProvider(Ids.ATT, factory, { lifetime: 'singleton' });
  expect(factory).not.toHaveBeenCalled();
  expect(Container.getInstance(Ids.ATT)).toBe(Container.getInstance(Ids.ATT));
  expect(factory).toHaveBeenCalledTimes(1);
});

test('a later registration replaces the earlier one and what it made; without a lifetime every request makes a new object', () => {
  const before = Container.getInstance(Ids.ATT);
  Container.registerProvider(Ids.ATT, att);
  const after = Container.getInstance(Ids.ATT);
  expect(after).not.toBe(before);
  expect(after).not.toBe(Container.getInstance(Ids.ATT));
});

test('an id without a provider gives nothing', () => {
  expect(Container.getInstance(Ids.ChatExternals)).toBeUndefined();
});
