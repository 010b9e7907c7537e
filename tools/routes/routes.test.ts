import { readdirSync, readFileSync } from 'node:fs';

const sources = readdirSync('packages', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|[\\/]test(ing)?[\\/]/.test(file))
  .map((file) => readFileSync(`packages/${file}`, 'utf8'));

/** "Routes.Offer". Of a wizard's own table only the route, as files import those tables under names of their own. */
const named = (source: string, pattern: RegExp) =>
  [...source.matchAll(pattern)].map(([, route = '']) =>
    route.startsWith('Routes.') ? route : route.replace(/.*\./, ''),
  );

const DECLARATION = /interface RouteParams \{\n([\s\S]*?)\n {2}\}/g;

// The compiler lets code open every route whose parameters are declared.
test('every route that can be opened has a screen', () => {
  const declared = sources.flatMap((source) =>
    [...source.matchAll(DECLARATION)].flatMap(([, block = '']) => named(block, /^ {4}\[(\w+\.\w+)\]/gm)),
  );
  const registered = new Set(
    sources
      .map((source) => source.replace(DECLARATION, ''))
      .flatMap((source) => [
        ...named(source, /\bname: (\w+\.\w+)/g),
        ...named(source, /\[(\w+\.\w+)\]: (?:\{\s*screen|lazyScreen|[A-Z])/g),
      ]),
  );
  expect(declared.length).toBeGreaterThan(100);
  expect(declared.filter((route) => !registered.has(route))).toEqual([]);
});
