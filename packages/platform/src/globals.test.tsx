const ROOT = '../../..';
const { dependencies } = jest.requireActual(`${ROOT}/package.json`);

/** The bundler for phones takes this build of a package that doesn't choose by itself. */
function phoneBuild(name: string): string {
  const { exports, 'react-native': build } = jest.requireActual(`${ROOT}/node_modules/${name}/package.json`);
  return !exports && typeof build === 'string' ? `${name}/${build}` : name;
}

test('no library replaces what the system gives to all code', () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  // Some begin to count as soon as they are loaded, and never stop.
  jest.useFakeTimers();
  const functions = () =>
    Object.getOwnPropertyNames(globalThis).filter((name) => typeof Reflect.get(globalThis, name) === 'function');
  const given = new Map(functions().map((name) => [name, Reflect.get(globalThis, name)]));
  const loaded = Object.keys(dependencies).filter((name) => {
    try {
      return require(phoneBuild(name));
    } catch {
      // It wants its native half, at once.
      return false;
    }
  });
  expect(loaded).toEqual(expect.arrayContaining(['pubnub', '@launchdarkly/react-native-client-sdk', 'contentful']));
  expect([...given].filter(([name, value]) => Reflect.get(globalThis, name) !== value)).toEqual([]);
});
