/*
 * Renders the chat route against the fake backend and follows the care plan as a member meets it:
 * opened from its tab, marked, revised, released and left. The tests steer the service through
 * control calls, held replies and canned bodies, then judge the visible texts and the requests
 * that were sent. A test logs in, renders a chat and opens the tab before it looks at the plan.
 * Checks that something is absent come after a wait for something that shows, since an empty
 * screen would satisfy them too.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

const CHAT = 'chat-visit-next-week';
const LIST = 'GET /care-plan/v1/care-plans';
/**
 * Passed to the queries that wait for a load, as the third argument of findByText and findByRole
 * or the second of waitFor.
 */
const SLOW = { timeout: 20_000 };

beforeEach(() => logIn('ana'));

const openPlan = async () => press(await screen.findByRole('tab', { name: 'Care Plan' }, SLOW));

// Two chats with different cases are stacked here, so the test shows that the plan follows the
// case of the chat on top.
test('a finished visit leaves its plan in the chat, for the member it was about', async () => {
  const leo = { owner: 'ana', memberId: 'leo', caseId: 'case-leo', visitType: 'virtual_doctor', status: 'in_progress' };
  const messages = [{ type: 'doctor_diagnosis', data: { value: [{ id: 'swimmers_ear' }] } }];
  const { id } = await backend.control<{ id: string }>('POST /chats', { ...leo, messages });
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  await screen.findByText('Walk half an hour a day', {}, SLOW);

  await settle(() => NavService.navigate(Routes.UrgentCareChat, { chatId: id }));
  await backend.control(`POST /clinician/${id}/end`);
  await openPlan();
  await screen.findByText('Care at home', {}, SLOW);
  expect(screen.queryByText('Walk half an hour a day')).toBeNull();
  await settle(() => NavService.back());
  // A plain getByText without waiting: the first plan has to be there at once on return, not after
  // another load.
  expect(screen.getByText('Walk half an hour a day')).toBeOnTheScreen();
});

test('a task can be done, taken back and done, also after another app, and is sent as the member leaves the plan', async () => {
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  await press(await screen.findByRole('link', { name: 'Walk half an hour a day Mark as done' }, SLOW));
  await press(screen.getByRole('link', { name: 'Undo Walk half an hour a day' }));
  await press(screen.getByRole('link', { name: 'Walk half an hour a day Mark as done' }));
  // One entry for each request, holding its body, so both the number of requests and their
  // contents can be compared.
  const isDone = () => backend.requests('PATCH /care-plan').map(({ body }) => body);
  await settle(() => fakeAppState.change('background'));
  // Going to the background sends nothing. The undo stays possible until the view unmounts, and
  // its cleanup flushes the marks on the way back.
  expect(isDone()).toEqual([]);
  await settle(() => NavService.back());
  // Done, undone and done again ends as one request with one entry, so the withdrawn mark leaves
  // no trace.
  expect(isDone()).toEqual([[{ id: 'task-1', status: 'completed' }]]);
});

test('a plan that changes while it is read is shown anew', async () => {
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  await screen.findByText('Walk half an hour a day', {}, SLOW);
  await backend.control(`POST /care-plans/${CHAT}/revise`);
  // Leaving the tab and returning flips the view's selected flag, which is what makes it load
  // again.
  await press(screen.getByRole('tab', { name: 'Chat' }));
  await openPlan();
  const banner = await screen.findByText('Your clinician is updating your care plan', {}, SLOW);
  await backend.control(`POST /care-plans/${CHAT}/release`);
  // Nobody touches the screen after the release. The banner has to go because the update reached
  // the open view and made it load.
  await waitFor(() => expect(banner).not.toBeOnTheScreen(), SLOW);
  expect(screen.getByText('Walk half an hour a day')).toBeOnTheScreen();
});

test('a plan that is released before the reply about its revision comes is shown as released', async () => {
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  await screen.findByText('Walk half an hour a day', {}, SLOW);
  const release = backend.hold(LIST, { times: 1 });
  await backend.control(`POST /care-plans/${CHAT}/revise`);
  // The release must come while the reload is in flight. Sent earlier, the held reply could
  // already describe the released plan and the race would not occur.
  await waitFor(() => expect(backend.requests(LIST)).toHaveLength(2), SLOW);
  await backend.control(`POST /care-plans/${CHAT}/release`);
  await release();
  // The third request is the repeat that the model makes after a load during which it was asked
  // again.
  await waitFor(() => expect(backend.requests(LIST)).toHaveLength(3), SLOW);
  // The model clears its status while it loads, which hides the banner as well. Without this step
  // the next check could pass before the last reply has been taken.
  await settle();
  expect(screen.queryByText('Your clinician is updating your care plan')).toBeNull();
  expect(screen.getByRole('link', { name: 'Walk half an hour a day Mark as done' })).toBeEnabled();
});

test('completing a task draws no other row anew', async () => {
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  const link = await screen.findByRole('link', { name: 'Walk half an hour a day Mark as done' }, SLOW);
  // Rows read their texts while they render, so the keys asked for tell which rows were drawn. The
  // spy starts after the first render to leave that one out.
  const read = jest.spyOn(Container.getInstance(Ids.Content), 'getString');
  await press(link);
  const texts = read.mock.calls.map(([key]) => key);
  read.mockRestore();
  // Proves that the spy saw the completed row redraw; otherwise the empty list below would mean
  // nothing.
  expect(texts).toContain('carePlan.task.undo');
  expect(
    texts.filter((key) => /dismiss|pharmacy|lab_instructions|view_details|archived_(notes|labs)/.test(key)),
  ).toEqual([]);
});

test('what a record lacks is left out, and names read as written', async () => {
  // In turn: a note without a date, labs without a laboratory, a laboratory without labs, and a
  // section of a type the plan does not know.
  const data = [
    { type: 'notes', title: 'Notes', data: [{ id: '1', provider: 'Dr. Li', content: 'Rest.' }], archived: [] },
    { type: 'labs', title: 'Labs', data: [{ id: '2', labs: [{ code: 'a', name: 'Iron & zinc' }] }], archived: [] },
    { type: 'labs', title: 'More labs', data: [{ id: '3', performer: { name: 'Children’s Lab' } }], archived: [] },
    { type: 'exercise', title: 'Unknown' },
  ];
  backend.fail(LIST, 200, { body: [{ id: 'p', status: 'active', data }] });
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  await screen.findByText('Rest.', {}, SLOW);
  const places = ['Children’s Lab', 'a laboratory near you'].map((lab) => `These tests are done at ${lab}.`);
  for (const text of ['Dr. Li', 'Iron & zinc', ...places]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  // An unparsable date formats as "Invalid Date" and a missing value in a template string as
  // "undefined"; "Unknown" is the title of the unsupported section.
  expect(screen.queryByText(/Invalid|undefined|Unknown/)).toBeNull();
});

test('an item is explained, and the archive keeps what is past', async () => {
  await renderRoute(Routes.AppChat, { chatId: CHAT });
  await openPlan();
  await press(await screen.findByRole('link', { name: 'Details Walk half an hour a day' }, SLOW));
  await screen.findByText(/Five days a week/, {}, SLOW);
  await settle(() => NavService.back());
  await press(screen.getByRole('link', { name: 'See completed tasks' }));
  await screen.findByText('Buy a cuff for the upper arm', {}, SLOW);
  await settle(() => NavService.back());
  await press(screen.getByRole('link', { name: 'See past notes' }));
  // Matches a text of exactly four digits, such as a year standing alone, whichever year it is.
  await screen.findByText(/^\d{4}$/, {}, SLOW);
});
