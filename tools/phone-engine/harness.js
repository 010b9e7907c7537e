// As much of Jest as the unit tests need, for an engine that has neither Node nor a browser around it.
import FakeTimers from '@sinonjs/fake-timers';
import { expect } from 'expect';
import { ModuleMocker } from 'jest-mock';

/** Runs each file with modules of its own: `load` runs the whole bundle anew, which ends here again with the chosen file. */
export async function start(files, load) {
  if (globalThis.chosen) {
    globalThis.finished = runFile(files[globalThis.chosen]);
    return;
  }
  const engineTimers = { setTimeout, clearTimeout, setImmediate };
  let passed = 0;
  let failed = 0;
  for (const file of Object.keys(files)) {
    Object.assign(globalThis, engineTimers, { chosen: file });
    load();
    const { count, failures } = await globalThis.finished;
    passed += count - failures.length;
    failed += failures.length;
    for (const failure of failures) print(`FAIL ${file}: ${failure}\n`);
  }
  print(`${passed} passed, ${failed} failed`);
}

async function runFile(define) {
  const tests = [];
  const failures = [];
  provideGlobals(tests);
  try {
    define();
  } catch (error) {
    return { count: 1, failures: [describeError(error)] };
  }
  for (const { name, run, hooks } of tests) {
    try {
      for (const before of hooks.before) await before();
      await run();
      for (const after of hooks.after) await after();
    } catch (error) {
      failures.push(`${name}\n${describeError(error)}`);
    }
  }
  jest.useRealTimers();
  return { count: tests.length, failures };
}

const describeError = (error) => error?.stack ?? String(error);

function provideGlobals(tests) {
  provideTimers();
  // Phones get these from the same place.
  globalThis.TextDecoder = require('expo/src/winter/TextDecoder').TextDecoder;
  Object.assign(globalThis, require('expo/src/winter/url'));

  let hooks = { before: [], after: [] };
  const test = (name, run) => tests.push({ name, run, hooks });
  const describe = (name, define) => {
    const [outer, first] = [hooks, tests.length];
    hooks = { before: [...outer.before], after: [...outer.after] };
    define();
    hooks = outer;
    for (const inner of tests.slice(first)) inner.name = `${name} › ${inner.name}`;
  };
  for (const define of [test, describe]) {
    define.each = (table) => (name, run) => {
      for (const row of table) {
        const values = Array.isArray(row) ? row : [row];
        define(`${name} (${values.map(String).join(', ')})`, () => run(...values));
      }
    };
  }
  Object.assign(globalThis, {
    expect,
    test,
    it: test,
    describe,
    jest: createJest(),
    beforeAll: (hook) => hooks.before.push(once(hook)),
    beforeEach: (hook) => hooks.before.push(hook),
    afterEach: (hook) => hooks.after.unshift(hook),
  });
}

function once(hook) {
  let run;
  return () => {
    run ??= Promise.resolve(hook());
    return run;
  };
}

function createJest() {
  const mocker = new ModuleMocker(globalThis);
  let clock;
  const giveBackTimers = () => {
    clock?.uninstall();
    clock = undefined;
  };
  return {
    fn: (implementation) => mocker.fn(implementation),
    spyOn: (...target) => mocker.spyOn(...target),
    clearAllMocks: () => mocker.clearAllMocks(),
    restoreAllMocks: () => mocker.restoreAllMocks(),
    useFakeTimers({ now = Date.now(), doNotFake = [] } = {}) {
      giveBackTimers();
      const toFake = ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate'];
      const faked = toFake.filter((name) => !doNotFake.includes(name));
      clock = FakeTimers.withGlobal(globalThis).install({ now, toFake: faked });
    },
    useRealTimers: giveBackTimers,
    setSystemTime: (now) => clock.setSystemTime(now),
    advanceTimersByTime: (time) => clock.tick(time),
    advanceTimersByTimeAsync: (time) => clock.tickAsync(time),
    runAllTimers: () => clock.runAll(),
  };
}

/** The engine's own timers don't wait: they keep no order but that of the calls. */
function provideTimers() {
  const runNext = globalThis.setTimeout;
  const waiting = new Map();
  let now = 0;
  let count = 0;
  const add = (run, delay = 0) => {
    count += 1;
    waiting.set(count, { at: now + delay, run });
    runNext(runEarliest);
    return count;
  };
  const runEarliest = () => {
    const [earliest] = [...waiting].sort(([, one], [, other]) => one.at - other.at);
    if (!earliest) return;
    const [id, { at, run }] = earliest;
    waiting.delete(id);
    now = at;
    run();
  };
  const remove = (id) => waiting.delete(id);
  Object.assign(globalThis, {
    setTimeout: (run, delay, ...values) => add(() => run(...values), delay),
    setImmediate: (run, ...values) => add(() => run(...values)),
    clearTimeout: remove,
    clearImmediate: remove,
  });
}
