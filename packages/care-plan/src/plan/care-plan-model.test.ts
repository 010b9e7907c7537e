/*
 * Drives the plan model without a view, on fake timers, against the fake backend. Each test starts
 * logged in with a loaded plan, marks tasks through the model, moves the clock or flushes, and
 * compares the phases with the request bodies. Held replies create the overlaps that matter: a
 * flush during a request, a logout during a load, and a list read before a task was sent. The
 * model must be taken after the login, since logging out empties the store of models.
 */
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { type CarePlanHomeModelDefaultImplementation, carePlanOfCase } from './care-plan-model';
import { TRANSITION, UNDO_WINDOW } from './task-completions';

const CASE = 'case-visit-next-week';
/**
 * The star stands for the plan's id, which the tests need not know.
 */
const PATCH = 'PATCH /care-plan/v1/care-plans/*/tasks';
const LIST = 'GET /care-plan/v1/care-plans';

let plan: CarePlanHomeModelDefaultImplementation;

beforeEach(async () => {
  // The three listed callbacks and promises keep running for real, so requests can finish, while
  // ordinary timers stand still until a test advances them.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await logIn('ana');
  plan = carePlanOfCase(CASE);
  await load();
});

afterEach(() => jest.useRealTimers());

const load = () => settle(() => plan.fetchData());
const pass = (milliseconds: number) => settle(() => jest.advanceTimersByTime(milliseconds));
/**
 * Looks the task up afresh on each call, as a reload replaces the list. An unknown id throws
 * instead of quietly marking nothing.
 */
const complete = (id: string) =>
  settle(() => plan.complete(plan.localItemList.find((task) => task.id === id) ?? fail(id)));
/**
 * Keeps the ids that contain a digit, which leaves task-blood and task-fast out of the
 * comparisons.
 */
const phases = () =>
  plan.localItemList.filter(({ id }) => /\d/.test(id)).map(({ id }) => `${id} ${plan.completions.phaseOf(id)}`);
/**
 * One inner list per request: [['a', 'b']] is one request for two tasks, [['a'], ['b']] is two
 * requests.
 */
const sent = () =>
  backend
    .requests(PATCH)
    .map(({ body }) => (Array.isArray(body) ? body.map(({ id, status }) => `${id} ${status}`) : []));

/**
 * Returning never lets the call stand after ?? without widening the type of the task.
 */
function fail(id: string): never {
  throw new Error(`There is no task ${id}`);
}

test('a task marked as done is sent when it can no longer be taken back', async () => {
  await complete('task-1');
  await complete('task-2');
  // Stops one millisecond before the end, where undoing must still work. The pass(1) further down
  // crosses the limit, and task-2, taken back in between, stays out of the request.
  await pass(TRANSITION + UNDO_WINDOW - 1);
  expect(phases()).toEqual(['task-1 undoable', 'task-2 undoable']);
  await settle(() => plan.completions.undoDismissal('task-2'));
  expect(sent()).toEqual([]);
  await pass(1);
  expect(sent()).toEqual([['task-1 completed']]);
  expect(phases()).toEqual(['task-1 archived', 'task-2 open']);
  // Time for a second sending, had the finished or the withdrawn task left a timer behind.
  await pass(UNDO_WINDOW * 2);
  expect(sent()).toHaveLength(1);
});

test('looking at the plan again does not forget what is marked', async () => {
  await complete('task-1');
  await load();
  expect(phases()).toContain('task-1 undoable');
  await settle(() => plan.completions.flush());
  expect(sent()).toEqual([['task-1 completed']]);
});

test('whoever leaves during a request has the rest sent after it', async () => {
  await complete('task-1');
  await pass(1000);
  await complete('task-2');
  const release = backend.hold(PATCH);
  // Task-1 was marked 1000 ms before task-2, so this brings it exactly to its limit while task-2
  // has 1000 ms left.
  await pass(TRANSITION + UNDO_WINDOW - 1000);
  await settle(() => plan.completions.flush());
  // The flush finds a request under way, so task-2 has to wait for its reply rather than go out
  // beside it.
  expect(sent()).toEqual([['task-1 completed']]);
  await release();
  expect(sent()).toEqual([['task-1 completed'], ['task-2 completed']]);
});

test('what waits for a request when the member logs out is not sent for the next one', async () => {
  const release = backend.hold(PATCH);
  await complete('task-1');
  await settle(() => plan.completions.flush());
  await complete('task-2');
  await settle(() => plan.completions.flush());
  // At this point task-1 is in flight and task-2 is queued behind it. Logging out forgets the
  // queue, so the late reply must not set it off in the session of the next member.
  await logOut();
  await logIn('ben');
  await release();
  expect(sent()).toEqual([['task-1 completed']]);
});

test('a task that the service refuses is open again, and can be tried again', async () => {
  // Two refusals cover the two attempts below; the third, started from the alert, gets through.
  backend.fail(PATCH, 500, { times: 2 });
  await complete('task-1');
  await settle(() => plan.completions.flush());
  expect(phases()).toContain('task-1 open');
  await complete('task-1');
  await settle(() => plan.completions.flush());
  expect(phases()).toContain('task-1 open');
  await settle(() => fakeAlerts.press('Try again'));
  expect(phases()).toContain('task-1 archived');
});

test('a plan that was read before the task was sent does not open it again, a later one does', async () => {
  const release = backend.hold(LIST);
  // The load has begun but its reply is held, so it is older than the completion that follows.
  // Only a load begun after the sending may open the task again.
  await load();
  await complete('task-1');
  await settle(() => plan.completions.flush());
  await release();
  expect(phases()).toContain('task-1 archived');
  await backend.control('POST /care-plans/chat-visit-next-week/reopen');
  await load();
  expect(phases()).toContain('task-1 open');
});

test('related tasks are completed together', async () => {
  await complete('task-blood');
  await complete('task-fast');
  await settle(() => plan.completions.flush());
  expect(sent()).toEqual([['task-blood completed', 'task-fast completed']]);
  await complete('task-1');
  // Task-1 is merely undoable here, so it does not count as archived yet.
  expect(plan.localArchiveList([]).map(({ id }) => id)).toEqual(['task-blood', 'task-fast']);
});

test('the next member finds nothing of the former one’s plan', async () => {
  const release = backend.hold(LIST);
  // This load is still open at logout. Its reply arrives in no session and must not fill anything
  // the next member sees.
  await load();
  await logOut();
  await release();
  await logIn('ben');
  const next = carePlanOfCase(CASE);
  await settle(() => next.fetchData());
  expect([next.data, next.error?.title]).toEqual([undefined, 'We couldn’t open your care plan']);
});

// The broken plan has a section without its data, so it fails while being built, not while being
// fetched; both failures carry the same title.
test.each([
  ['no plan', [], 'We couldn’t open your care plan'],
  ['a draft', [{ id: 'p', status: 'draft', data: [] }], 'Your clinician is updating your care plan'],
  ['a plan without sections', [{ id: 'p', status: 'active', data: [] }], 'Your clinician is updating your care plan'],
  ['a broken plan', [{ id: 'p', status: 'active', data: [{ type: 'labs' }] }], 'We couldn’t open your care plan'],
])('%s gets a notice', async (_, body, title) => {
  backend.fail(LIST, 200, { body });
  // A case without an earlier plan is needed: with former sections to show, a draft would give no
  // notice.
  const other = carePlanOfCase('case-new');
  await settle(() => other.fetchData());
  expect(other.error?.title).toBe(title);
});

test('while the clinician revises a plan, the former one stays on show', async () => {
  await backend.control('POST /care-plans/chat-visit-next-week/revise');
  await load();
  // Two phases mean that the former sections are still there, although the status is already that
  // of the draft.
  expect([plan.error, plan.status, phases().length]).toEqual([undefined, 'draft', 2]);
});
