require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
require('react-native-reanimated').setUpTests();
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@gorhom/bottom-sheet', () => {
  const { BottomSheet, ...rest } = require('../../packages/zelkui/src/test/fake-sheet');
  return { __esModule: true, default: BottomSheet, ...rest };
});

// React Native keeps handles from one test to the next. Node miscounts its immediates when it is asked to clear one that
// fake timers made, and then never runs the next.
const clearRealImmediate = global.clearImmediate;
global.clearImmediate = (handle) => {
  if (handle?._onImmediate !== undefined) clearRealImmediate(handle);
};
