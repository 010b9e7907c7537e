import { findLostPaths } from './find-lost-paths';

const exists = (path: string) => ['packages/chat/src/a', 'local-backend/src/b'].includes(path);

test.each([
  ['a.ts', '/** See `chat/src/a` and `local-backend/src/b`. */', 0],
  ['a.ts', '/**\n * See `chat/src/gone`.\n */', 1],
  ['a.ts', 'const path = `chat/src/gone`;', 0],
  ['a.md', 'It stands in `chat/src/gone`.', 1],
])('in %s, %j names %i lost paths', (file, text, count) => {
  expect(findLostPaths(file, text, exists)).toHaveLength(count);
});
