import { findCircles } from './find-circles';

test.each<[Record<string, string[]>, string[][]]>([
  [{ a: ['b', 'c'], b: ['c'], c: [] }, []],
  [{ a: ['b'], b: ['a'] }, [['a', 'b', 'a']]],
  [{ a: ['b'], b: ['c', 'd'], c: ['b'], d: [] }, [['b', 'c', 'b']]],
])('of %j it finds the circles %j', (imports, circles) => {
  const graph = new Map(Object.entries(imports).map(([name, names]) => [name, new Set(names)]));
  expect(findCircles(graph)).toEqual(circles);
});
