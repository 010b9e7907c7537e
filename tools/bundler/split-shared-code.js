const { createHash } = require('node:crypto');
const { join } = require('node:path');

/**
 * Expo's bundler puts all that two lazy modules share into one script of the page. This leaves the entry alone in the
 * page, and makes two scripts of the shared code: one with what the first screens need, which every lazy module waits
 * for, and one with the rest, which comes with the first module that wants some of it.
 *
 * Both lists name lazily imported modules by the beginning of their path. Those of `everyStart` are fetched side by side.
 *
 * It takes apart what the bundler wrote, and ends the build when that has another form. Without its call in
 * `metro.config.js` the app works the same, but a browser fetches all shared code, several times as much, before the first screen.
 */
function splitSharedCode(serialize, { everyStart, firstScreens }) {
  const split = async (entry, preModules, graph, options) => {
    // Phones and the development server get everything in one.
    const isSplit = graph.transformOptions.platform === 'web' && options.serializerOptions?.output === 'static';
    if (!isSplit) return serialize(entry, preModules, graph, options);

    const starting = findLazyModules(graph, options.projectRoot, everyStart);
    const opening = [...starting, ...findLazyModules(graph, options.projectRoot, firstScreens)];
    const early = withImports(graph, [entry, ...opening]);
    giveLazyModulesChunks(graph, early);
    const bundle = await serialize(entry, preModules, graph, options);
    const maps = new Map(bundle.artifacts.flatMap((map) => (map.type === 'map' ? [[map.filename, map]] : [])));
    const scripts = bundle.artifacts
      .filter(({ type }) => type === 'js')
      .map((script) => ({
        ...script,
        source: script.source.replace(MAP_ADDRESS, ''),
        map: maps.get(`${script.filename}.map`),
      }));
    const shared = found('shared code', scripts, ({ filename }) => filename.includes('/__common-'));
    const main = found('entry', scripts, ({ metadata }) => metadata.requires.includes(shared.filename));
    const chunks = scripts.filter(({ metadata }) => metadata.isAsync);

    const modules = splitModules(shared, options.createModuleId);
    const scriptOf = (part) => {
      const paths = new Set(part.map(({ path }) => path));
      const metadata = { ...shared.metadata, isAsync: true, modulePaths: [...paths] };
      // Each line stays where it was, so that the map of the whole holds for every part.
      const source = modules.map(({ path, code }) => (paths.has(path) ? code : code.replace(/.+/g, ''))).join('');
      return { ...shared, metadata, source: source.trimEnd() };
    };
    const common = inParts(modules.filter(({ path }) => early.has(path))).map((part) =>
      named(compiledWhole(scriptOf(part)), '__common'),
    );
    const late = named(scriptOf(modules.filter(({ path }) => !early.has(path))), '__later');
    const latePaths = new Set(late.metadata.modulePaths);
    const needsLate = ({ metadata }) =>
      [...withImports(graph, metadata.modulePaths)].some((path) => latePaths.has(path));
    const fetcher = fetchSharedCodeFirst({
      common: common.map(addressOf),
      late: addressOf(late),
      needsCommonOnly: chunks.filter((chunk) => !needsLate(chunk)).map(addressOf),
      atOnce: chunks.filter((chunk) => holdsAny(chunk, starting)).map(addressOf),
    });
    const page = named(compiledWhole({ ...main, source: startInFunction(main.source, fetcher) }), 'index');
    page.metadata.requires = shared.metadata.requires;
    const others = scripts
      .filter((script) => script !== shared && script !== main)
      .map((script) => (holdsAny(script, opening) ? compiledWhole(script) : script));
    const rest = bundle.artifacts.filter(({ type }) => type !== 'js' && type !== 'map');
    return { ...bundle, artifacts: [...rest, ...[...others, page, ...common, late].flatMap(withMap)] };
  };
  return Object.assign(split, serialize);
}

/**
 * Has Chromium compile a script's functions while it arrives, beside the page's own work. It would otherwise stop that
 * work thousands of times before the first screens, for one function each.
 */
const COMPILE_WHOLE = '//# allFunctionsCalledOnLoad\n';

/** The map knows of the new first line, too. */
function compiledWhole({ source, map, ...script }) {
  const { mappings, ...rest } = JSON.parse(map?.source ?? '{}');
  const lower = map && { ...map, source: JSON.stringify({ ...rest, mappings: `;${mappings}` }) };
  return { ...script, source: COMPILE_WHOLE + source, map: lower };
}

/** Maps are for those who read crash reports, and aren't served. */
const MAP_ADDRESS = /^\/\/# sourceMappingURL=.*$/gm;

const withMap = ({ map, ...script }) => (map ? [script, { ...map, filename: `${script.filename}.map` }] : [script]);

function found(what, scripts, isIt) {
  const script = scripts.find(isIt);
  if (!script) throw new Error(`The bundler gives the ${what} another name or form. Adapt or leave out ${__filename}`);
  return script;
}

/**
 * Every error remembers what was running. With the whole script among that, Chromium reads the script a second time for
 * the first error, and the libraries make some as they start.
 */
function startInFunction(source, fetcher) {
  const start = source.search(/^__r\(/m);
  if (start < 0) throw new Error('The bundler starts the app in a form that is not known');
  return `${source.slice(0, start)}queueMicrotask(() => {\n${source.slice(start)}\n${fetcher}\n});`;
}

/** Chromium compiles scripts side by side, and the first screens need all of this one. */
const COMMON_PARTS = 3;

/** Parts of about the same length. */
function inParts(modules) {
  const parts = Array.from({ length: COMMON_PARTS }, () => []);
  const length = modules.reduce((sum, { code }) => sum + code.length, 0);
  let before = 0;
  for (const module of modules) {
    parts[Math.floor((before / length) * COMMON_PARTS)].push(module);
    before += module.code.length;
  }
  return parts;
}

const holdsAny = ({ metadata }, paths) => paths.some((path) => metadata.modulePaths?.includes(path));

const addressOf = ({ filename }) => `/${filename}`;

/** Browsers keep a script by its name, which therefore follows its content. */
function named(script, name) {
  const hash = createHash('md5').update(script.source).digest('hex');
  return { ...script, filename: script.filename.replace(/[^/]+$/, `${name}-${hash}.js`) };
}

function findLazyModules(graph, projectRoot, names) {
  const lazy = new Set();
  for (const module of graph.dependencies.values()) {
    for (const { absolutePath, data } of module.dependencies.values()) if (data.data.asyncType) lazy.add(absolutePath);
  }
  return names.map((name) => {
    const path = [...lazy].find((lazyPath) => lazyPath?.startsWith(join(projectRoot, name)));
    if (!path) throw new Error(`No module is imported lazily that begins with ${name}`);
    return path;
  });
}

/** All modules that run with the given ones. */
function withImports(graph, paths) {
  const found = new Set();
  const waiting = [...paths];
  for (let path = waiting.pop(); path; path = waiting.pop()) {
    const module = graph.dependencies.get(path);
    if (!module || found.has(path)) continue;
    found.add(path);
    for (const { absolutePath, data } of module.dependencies.values()) {
      if (absolutePath && !data.data.asyncType) waiting.push(absolutePath);
    }
  }
  return found;
}

/**
 * A module that some import lazily and others plainly would stand in the shared code, where a lazy import expects it at
 * once. A module between them makes the lazy import wait.
 */
function giveLazyModulesChunks(graph, early) {
  const dependencies = [...graph.dependencies.values()].flatMap((module) => [...module.dependencies.values()]);
  const plain = new Set(dependencies.flatMap(({ absolutePath, data }) => (data.data.asyncType ? [] : absolutePath)));
  for (const dependency of dependencies) {
    const { absolutePath: path, data } = dependency;
    if (!data.data.asyncType || early.has(path) || !plain.has(path)) continue;
    dependency.absolutePath = `${path}.lazy.js`;
    const code = '__d(function(g,r,i,a,m,e,d){m.exports=r(d[0])});';
    graph.dependencies.set(dependency.absolutePath, {
      path: dependency.absolutePath,
      dependencies: new Map([['', { absolutePath: path, data: { ...data, data: { ...data.data, asyncType: null } } }]]),
      inverseDependencies: new Set(),
      output: [{ type: 'js/module', data: { code, lineCount: 1, map: [], functionMap: null } }],
      getSource: () => Buffer.from(''),
    });
  }
}

function splitModules({ source, metadata }, createModuleId) {
  const paths = [...metadata.modulePaths].sort((a, b) => createModuleId(a) - createModuleId(b));
  const codes = source.split(/^(?=__d\()/m);
  if (codes.length !== paths.length) throw new Error('The bundler writes modules in a form that can not be split');
  return codes.map((code, index) => ({ code, path: paths[index] }));
}

/** Runs in the browser, after the entry. A chunk may run as soon as it is there: what it needs has to come before it. */
function fetchSharedCodeFirst(addresses) {
  const start = ({ common, late, needsCommonOnly, atOnce }) => {
    const loadOnce = globalThis.__loadBundleAsync;
    // A connection may drop for a moment, and a script whose hint came to nothing fails without being asked for.
    const load = (chunk) => loadOnce(chunk).catch(() => loadOnce(chunk));
    globalThis.__loadBundleAsync = async (chunk) => {
      await Promise.all(common.map((part) => load(part)));
      if (!needsCommonOnly.includes(chunk)) await load(late);
      await load(chunk);
    };
    const hint = (rel, href) =>
      document.head.append(Object.assign(document.createElement('link'), { rel, as: 'script', href }));
    for (const chunk of [...common, ...atOnce]) hint('preload', chunk);
    // The first screen is there by then, and the next one should not have to wait.
    setTimeout(() => hint('prefetch', late), 5000);
  };
  return `(${start})(${JSON.stringify(addresses)});`;
}

module.exports = { splitSharedCode };
