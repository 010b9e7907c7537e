/*
 * Drives the pager through its route against a local backend, pressing what a member would press
 * and reading what the screen then shows. Each test begins logged in. One helper opens the
 * backend's own pages, the other first puts a made-up set in their place, and the rest find texts,
 * press them or read the navigation stack. Requests and tracked events are checked as well, since
 * turning pages must report itself but not load again.
 */
import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { endSession } from '#/utils/src/async/session-scope';
import type { PTTLab } from '#/wire/src/ptt';
import { PagerModel } from './pager-model';
import type { PttParams } from './ptt-params';

const PAGES = 'GET /main/api/v2/ptt/*';
const SLOW = { timeout: 10_000 };

beforeEach(() => logIn('ana'));

/**
 * Waits for the test id that only the loaded screen carries. Tests that expect a failure must
 * therefore render the route themselves, or they would wait here in vain.
 */
async function open(params: Partial<PttParams> = {}): Promise<void> {
  await renderRoute(Routes.PttPtv, { conditionId: 'flu', ...params });
  await screen.findByTestId('pager', {}, SLOW);
}

/** Opens a set that the local backend would never send. */
function openPages(results: object[], params?: Partial<PttParams>): Promise<void> {
  // The answer has to be in place before the route is rendered, because the pager sends its
  // request as soon as it mounts. Status 200 makes it a successful load with other content.
  const body = { results, conditionId: 'other', headerTitle: 'Its name', headerDescription: 'Its figures' };
  backend.fail(PAGES, 200, { body });
  return open(params);
}

/**
 * The whole text must match, save for one leading character that is not a word character, so
 * "Next" does not find "Next condition". The words go into the pattern unescaped, which lets
 * callers pass "Brands:.*" or "Two\\sThree".
 */
const text = (words: string) => new RegExp(`^\\W?${words}$`);
/**
 * The result keeps the order of the arguments, not that of the screen, so an expectation lists its
 * texts as they were asked for.
 */
const shown = (...texts: string[]) => texts.filter((words) => screen.queryAllByText(text(words)).length > 0);
const tap = (words: string) => press(screen.getByText(text(words)));
const stack = () => NavService.getCurrentStackRouteNamesAndParams()?.map(({ routeName }) => routeName);

describe('the pager', () => {
  test('the menu and the footer turn pages, back leads to the first and then out, and each turn is reported', async () => {
    await open({ chatId: 'chat-results' });
    // Counted after opening, so that the events of the opening itself stay out of the comparison.
    const before = trackedEvents().length;
    await press(screen.getByTestId('ptt-menu-2'));
    await tap('Next');
    expect(shown('5 / 5', 'Next')).toEqual(['5 / 5']);
    await press(screen.getByTestId('navigation_back'));
    // An array matched this way must have the same length, so these five events and no others may
    // occur, in this order. Each may carry more fields than are named.
    expect(trackedEvents().slice(before)).toMatchObject([
      { condition_id: 'flu', ptt_section: 'ptt_treatment' },
      { target: 'ptt_treatment', currentScreen: 'ptt_treatment' },
      { ptt_section: 'ptt_recovery' },
      { target: 'ptt_recovery' },
      { target: 'ptt_menu' },
    ]);
    // Given a chat, the pages come by the chat's own path, and three turns of the pager have
    // caused no second request.
    expect(backend.requests('GET /main/api/v2/chats/*/ptt/flu')).toHaveLength(1);

    await tap('Next');
    // From the second page the first press turns back to the first and is consumed. The second
    // finds nothing to turn and returns false, yet the route is still there for the header's
    // button to leave.
    await settle(() => expect([handleHardwareBack(), handleHardwareBack()]).toEqual([true, false]));
    await press(screen.getByTestId('navigation_back'));
    expect(stack()).toEqual([TEST_ROUTE]);
  });

  // A successful answer without pages must end in the same failed state as an error, with the same
  // button to try again.
  test.each([
    ['fails', 500, {}],
    ['has no pages', 200, { results: [] }],
  ] as const)('a load that %s keeps the way back and can be tried again', async (_, status, body) => {
    // What this returns puts the normal answer back, so the retry below succeeds and shows the
    // first of five pages.
    const mend = backend.fail(PAGES, status, { body });
    await renderRoute(Routes.PttPtv, { conditionId: 'flu' });
    await screen.findByText('Try again', {}, SLOW);
    expect(screen.getByTestId('navigation_back')).toBeOnTheScreen();
    mend();
    await tap('Try again');
    expect(await screen.findByText('1 / 5')).toBeOnTheScreen();
  });

  test('pages that were shown are there at once, but those that arrive after a logout are kept for nobody', async () => {
    // Every call builds a new model, so a record found here can only have been kept outside the
    // models.
    const record = () => new PagerModel('flu').record;
    // The answer is held back until the session has ended. It then arrives too late to be kept,
    // and a new model still says "loading"; the undisturbed load at the end is found at once.
    const release = backend.hold(PAGES);
    const loading = new PagerModel('flu').load();
    endSession();
    await release();
    await loading;
    expect(record()).toBe('loading');
    await new PagerModel('flu').load();
    expect(record()).toMatchObject({ conditionId: 'flu' });
  });

  test('the next condition takes the place of this one, and the last has none after it', async () => {
    await open({ conditionId: 'appendicitis', allConditions: ['appendicitis', 'tonsil_abscess'] });
    expect(screen.queryByTestId('ptt.footer')).toBeNull();
    await tap('Abscess of a tonsil');
    await screen.findByText(/pocket of pus/);
    // The route stands in the stack once, so the second condition replaced the first instead of
    // being pushed above it. Being the last of allConditions, it offers no further one.
    expect([stack(), shown('Next condition')]).toEqual([[TEST_ROUTE, Routes.PttPtv], []]);
  });

  test('the next condition is shown as severe as the results have found it', async () => {
    // The flags belong to the second condition alone. Flu is opened without any, so it shows its
    // name and the mild heading; the same body then answers for the abscess, which shows the
    // urgent heading and hides the name.
    const severities = { tonsil_abscess: { isAlpha: true, isSevere: true } };
    const around = { conditionId: 'flu', allConditions: ['flu', 'tonsil_abscess'], severities };
    await openPages([{ type: 'ac_ptv', headerText: 'Mild', severeHeaderText: 'Urgent' }], around);
    expect(shown('Mild', 'Urgent', 'Its name')).toEqual(['Mild', 'Its name']);
    await tap('Abscess of a tonsil');
    await screen.findByText('Urgent');
    expect(shown('Mild', 'Its name')).toEqual([]);
  });

  test('a page of an unknown kind keeps its place, and lines that lead nowhere leave the pager where it is', async () => {
    // The ids are page indexes in a set of three: 0 is the menu itself, 3 lies past the last
    // index, and 2 is the recovery page. Only the last tap may move the pager, and "3 / 3" shows
    // that the unknown page still holds index 1.
    const content = [0, 3, 2].map((id) => ({ id, tldrTitle: `To ${id}` }));
    const menu = { type: 'menu', components: [{ type: 'other' }, { type: 'tldr', content }] };
    await openPages([menu, { type: 'video' }, { type: 'recovery', recoveryHeader: 'Recovery' }]);
    await tap('To 0');
    await tap('To 3');
    expect(shown('1 / 3', 'Recovery')).toEqual(['1 / 3']);
    await tap('To 2');
    expect(shown('3 / 3', 'Recovery')).toHaveLength(2);
  });
});

describe('the pages', () => {
  test('a description unfolds all that follows its first separator', async () => {
    const toggle = { readMoreButtonText: 'More', readLessButtonText: 'Less' };
    // Only the first separator splits the text: "One" stays visible and the rest unfolds in one
    // piece. The second remains as white space, hence the \\s in the pattern. Without a menu page
    // the header has no panel, so the figures do not appear.
    await openPages([{ type: 'ac_ptv', symptomText: 'One&nbsp;Two&nbsp;Three', ...toggle }]);
    expect(shown('One', 'Two\\sThree', 'Less', 'Its figures')).toEqual(['One']);
    await tap('More');
    expect(shown('One', 'Two\\sThree', 'Less')).toHaveLength(3);
  });

  const numeric: PTTLab = { code: 'a', type: 'numeric', lowVal: 4, highVal: 9, units: 'g/L', expectedResult: 'above' };
  const categorical: PTTLab = {
    code: 'b',
    type: 'categorical',
    expectedResult: 'positive',
    expectedResultTitle: 'Positive',
    associatedWith: 'Proves it',
    unlikelyWith: 'Rules it out',
  };
  const charts = () => screen.queryAllByRole('img').map(({ props }) => props['aria-label'] ?? props.accessibilityLabel);

  test('each bar says what it shows, and a lab without bounds or of another type has none', async () => {
    // Seven labs give five bars. A low bound of 0 reads as "up to 9", a missing high bound as "4
    // or more", while two bounds of 0 and the type "other" draw nothing.
    const labs = [
      numeric,
      { ...numeric, lowVal: 0 },
      { ...numeric, highVal: undefined, expectedResult: undefined },
      { ...numeric, lowVal: 0, highVal: 0 },
      { ...numeric, type: 'other' },
      categorical,
      { ...categorical, expectedResult: 'normal', expectedResultTitle: 'Normal' },
    ];
    // The copies would share one code, so each gets its index instead.
    await openPages([{ type: 'test', labs: labs.map((lab, index) => ({ ...lab, code: index })) }]);
    expect(charts()).toEqual([
      'Normal is 4 to 9 g/L. With this condition it is usually higher.',
      'Normal is up to 9 g/L. With this condition it is usually higher.',
      'Normal is 4 g/L or more. With this condition it is usually lower.',
      'Test result: Positive. Proves it',
      'Test result: Normal. Rules it out',
    ]);
  });

  // Severity alone changes nothing: the name, the mild heading and both results stay. Together
  // with isAlpha it switches the heading, conceals the name and drops the results.
  test.each([
    [{ isSevere: true }, ['Its name', 'Mild', 'Proves it'], 2],
    [{ isSevere: true, isAlpha: true }, ['Urgent'], 0],
  ])('with %j an alpha page shows %j and %i results', async (severity, texts, cursors) => {
    const tests = { labs: [numeric, categorical], labsTitle: '' };
    const page = { headerText: 'Mild', severeHeaderText: 'Urgent', labsTitle: 'Labs', tldrNone: 'No tests', tests };
    await openPages([{ type: 'ac_ptv', ...page }], severity);
    expect(shown('Labs', 'No tests', 'Its name', 'Mild', 'Urgent', 'Proves it')).toEqual(['Labs', ...texts]);
    expect(screen.queryAllByTestId('ptt.cursor')).toHaveLength(cursors);
  });

  const notices = { medsNoDat: 'No data', medsNoMeds: 'Some took none', medsBody: 'Others', medsNoPercents: 'All' };
  const medication = (name: string, percentages?: number) => ({ percentages, medsFields: { name, brand_names: [''] } });

  // The empty list wins over a noMeds of 20. In the last row a share of 0 and a missing one both
  // keep a medication out of the widget, but the list is not empty, so its text appears.
  test.each([
    [{ noMeds: 20, medications: [] }, ['No data']],
    [{ noMeds: 20, medications: [medication('First', 100)] }, ['Some took none', 'Others', 'First']],
    [{ noMeds: 0, medications: [medication('First', 0), medication('Second')] }, ['All']],
  ])('the treatment %j shows %j', async (fields, texts) => {
    await openPages([{ type: 'treatment', brandNamePrefix: 'Brands:', ...notices, ...fields }]);
    expect(shown(...Object.values(notices), 'First', 'Brands:.*')).toEqual(texts);
  });

  test('a marker chooses its medication among those that have a share', async () => {
    // The medication without a share stands between the others, so "Third" is second among those
    // shown. The marker must count in the filtered list and give 2, not 3.
    const medications = [medication('First', 60), medication('Unshared', 0), medication('Third', 40)];
    await openPages([{ type: 'treatment', medications }]);
    expect(charts()).toEqual(['Medications taken: First 60%, Third 40%']);
    await press(screen.getByLabelText('Third 40%'));
    expect(shown('First', 'Third', '2')).toEqual(['Third', '2']);
  });
});
