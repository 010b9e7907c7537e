/*
 * Looks through the loaded app modules for strings that match a pattern and gives the path to
 * each. A module's exports are searched first, then its closure variables, reached over Node's
 * inspector by way of one function found in the exports. Both share one set of seen objects, so an
 * object held by several modules is followed only from where it is met first. The inspector's
 * replies are read right after each request, since a session on the same thread answers before
 * `post` returns.
 */
import { Session } from 'node:inspector';

/** How to get from a module's variable to a text, such as "chat/src/open.ts: chats.0.title". */
type Place = string;

/**
 * Where the app's modules hold a trace: in their variables, exported or not, and in whatever hangs on these. What
 * only a running function or a listener still knows isn't found.
 */
export function placesHolding(trace: RegExp): Place[] {
  const paths = Object.keys(require.cache).filter(isAppModule);
  const search = createSearch(trace);
  const scopes = new ModuleScopes();
  const places = paths.flatMap((path) => {
    const exported: object = require(path);
    const module = path.replace(/^.*\/packages\//, '');
    return [...search(exported, module), ...scopes.visit(exported, (scope) => search(scope, module))];
  });
  scopes.close();
  return places;
}

const isAppModule = (path: string) =>
  /\/packages\/(?!testing\/)[^/]+\/src\/.*\.tsx?$/.test(path) && !/\/(fake|.*\.test)\.tsx?$|\/test(ing)?\//.test(path);

/** Follows values, and no getters: these may compute, or load. Nothing is looked at twice. */
function createSearch(trace: RegExp) {
  const seen = new Set<unknown>();
  // A pattern with the g flag would carry its `lastIndex` from one string to the next and skip
  // matches, so `trace` has to come without it.
  const holds = (value: unknown) => typeof value === 'string' && trace.test(value);
  return (root: object, name: string): Place[] => {
    const found: Place[] = [];
    const waiting: Array<[value: unknown, place: Place]> = [[root, `${name}:`]];
    for (let next = waiting.pop(); next; next = waiting.pop()) {
      const [value, place] = next;
      // Strings are tested before the check for seen values and never enter `seen`, so one text
      // held in two places is reported twice.
      if (holds(value)) found.push(place);
      if (value === null || !['object', 'function'].includes(typeof value) || seen.has(value) || isDrawn(value))
        continue;
      seen.add(value);
      for (const [key, held] of contentsOf(value as object)) {
        // What the platform's fakes were told is for tests to read.
        if (typeof key === 'string' && /^fake[A-Z]/.test(key)) continue;
        // Keys count too, such as an id under which a Map keeps an entry. Keys that are objects
        // aren't followed.
        if (holds(key)) found.push(`${place} [${String(key)}]`);
        waiting.push([held, `${place}.${typeof key === 'object' ? '…' : String(key)}`]);
      }
    }
    return found;
  };
}

/** React keeps the last state of a drawn element until the next drawing. */
const isDrawn = (value: unknown) => (value as object).constructor?.name === 'FiberNode';

/**
 * A getter's descriptor has no `value`, so it comes out as undefined and isn't run. Symbols and
 * non-enumerable keys are included.
 */
function contentsOf(value: object): Array<[unknown, unknown]> {
  const own = Reflect.ownKeys(value).map((key): [unknown, unknown] => [
    key,
    Object.getOwnPropertyDescriptor(value, key)?.value,
  ]);
  if (ArrayBuffer.isView(value)) return [];
  if (value instanceof Map) return [...own, ...value.entries()];
  if (value instanceof Set) return [...own, ...[...value].map((held): [unknown, unknown] => ['', held])];
  return own;
}

/** Reads the variables of a module through one of its functions, as a debugger does. */
class ModuleScopes {
  private readonly session = new Session();
  private readonly contextId: number | undefined;
  private readonly shared = globalThis as { heldByModules?: { subject?: unknown; visit?: (scope: object) => void } };

  constructor() {
    const contexts: number[] = [];
    this.shared.heldByModules = {};
    this.session.connect();
    // The listener has to be there before `Runtime.enable`, which reports the contexts that
    // already exist.
    this.session.on('Runtime.executionContextCreated', ({ params }) => contexts.push(params.context.id));
    this.session.post('Runtime.enable');
    // Jest runs tests in a context of their own: the one where the global set above is an object.
    // Elsewhere `typeof` gives "undefined" instead of failing.
    this.contextId = contexts.find((contextId) => this.evaluate('typeof heldByModules', contextId)?.value === 'object');
  }

  visit(exported: object, visit: (scope: object) => Place[]): Place[] {
    const places: Place[] = [];
    const subject = functionIn(exported);
    if (!subject) return places;
    this.shared.heldByModules = { subject, visit: (scope) => places.push(...visit(scope)) };
    const { objectId } = this.evaluate('heldByModules.subject', this.contextId) ?? {};
    const scopes = this.propertiesOf(objectId).internal.find(({ name }) => name === '[[Scopes]]');
    for (const { value } of this.propertiesOf(scopes?.value?.objectId).own) {
      // A module's variables lie in the function that Jest wraps around it, hence in a closure.
      // Global scopes are passed over.
      if (!value?.description?.startsWith('Closure')) continue;
      const functionDeclaration = 'function () { heldByModules.visit(this) }';
      // The scope arrives as `this`, so `search` gets the values themselves and not the
      // inspector's descriptions of them.
      this.session.post('Runtime.callFunctionOn', { objectId: value.objectId, functionDeclaration });
    }
    return places;
  }

  close(): void {
    this.session.disconnect();
    delete this.shared.heldByModules;
  }

  private evaluate(expression: string, contextId: number | undefined) {
    let result: { value?: unknown; objectId?: string } | undefined;
    this.session.post('Runtime.evaluate', { expression, contextId }, (_, reply) => {
      result = reply?.result;
    });
    return result;
  }

  /**
   * Without an id the request fails and both lists stay empty, so `visit` ends with no places.
   */
  private propertiesOf(objectId = '') {
    let own: Array<{ value?: { objectId?: string; description?: string } }> = [];
    let internal: Array<{ name: string; value?: { objectId?: string } }> = [];
    this.session.post('Runtime.getProperties', { objectId, ownProperties: true }, (_, reply) => {
      own = reply?.result ?? [];
      internal = reply?.internalProperties ?? [];
    });
    return { own, internal };
  }
}

/**
 * Prefers an exported function, then looks one level into exported objects and their prototypes,
 * where a class instance has its methods. What comes from `Object.prototype` is dropped, as it
 * knows no scope of the module: `{ open() {} }` gives `open`, `{ a: 1 }` gives undefined.
 */
function functionIn(exported: object): unknown {
  const values = Object.values(Object.getOwnPropertyDescriptors(exported)).map(({ value, get }) => value ?? get?.());
  const isFunction = (value: unknown) => typeof value === 'function';
  return (
    values.find(isFunction) ??
    values
      .filter((value) => typeof value === 'object' && value !== null)
      .flatMap((value) => [value, Object.getPrototypeOf(value) ?? {}])
      .flatMap((value) => Object.values(Object.getOwnPropertyDescriptors(value)).map((property) => property.value))
      .find(
        (value) =>
          isFunction(value) && value !== Object && !Object.getOwnPropertyNames(Object.prototype).includes(value.name),
      )
  );
}
