import { findMisnamedLoggers } from './find-misnamed-loggers';

test.each([
  ['packages/chat/src/a/b.ts', 'chat/src/a/b', 0],
  ['packages/chat/src/a/b.native.tsx', 'chat/src/a/b', 0],
  ['packages/chat/src/a/b.ts', 'packages/chat/src/a/b', 1],
  ['packages/chat/src/a/b.ts', 'chat/src/a/c', 1],
])('in %s the logger %s gives %i complaints', (file, name, count) => {
  expect(findMisnamedLoggers(file, `const log = createLogger('${name}');`)).toHaveLength(count);
});
