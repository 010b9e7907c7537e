import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { openSymptomPicker } from '../health-chat/open-symptom-picker';
import type { SearchDialogParams } from './search-dialog-params';

const onSubmit = jest.fn();
const onCancel = jest.fn();

async function open(params: Omit<SearchDialogParams, 'onSubmit'>) {
  onSubmit.mockReset();
  onCancel.mockReset();
  await logIn('ana');
  await renderRoute(Routes.SearchDialogs, { ...params, onSubmit });
}

const type = async (text: string) => fireEvent.changeText(await screen.findByTestId('search_text_input'), text);
const option = (name: string) => screen.findByRole('button', { name }, { timeout: 5000 });
const openRoutes = () => NavService.getState()?.routes.map(({ name }) => name);

test('a symptom is found by a part of its name, submitted once, and the dialog closes', async () => {
  await open({ type: 'symptoms', contentContext: { is_child: true } });
  await type('sore thr');
  const row = await option('Sore throat');
  await settle(() => {
    fireEvent.press(row);
    fireEvent.press(row);
  });
  expect(onSubmit.mock.calls).toEqual([
    [expect.objectContaining({ code: 'sore_throat' }), { is_child: true }, undefined],
  ]);
  expect(openRoutes()).toEqual([TEST_ROUTE]);
});

test('a search that fails says so, and finds the symptom at the next try', async () => {
  await open({ type: 'symptoms' });
  const reconnect = backend.fail('/*', 'offline');
  await type('sore thr');
  const again = await option('Try again');
  reconnect();
  await press(again);
  expect(await option('Sore throat')).toBeOnTheScreen();
});

test('back under the A-Z list cancels nothing; a choice in it closes both screens', async () => {
  await open({ type: 'symptoms', onCancel, closeOnCancel: true, excludeActions: ['bh'] });
  await press(await option('All from A to Z'));
  const asthma = await option('Asthma');
  expect(screen.queryByText('Anxiety')).toBeNull();
  expect(handleHardwareBack()).toBe(false);

  await press(asthma);
  expect(onCancel).not.toHaveBeenCalled();
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(openRoutes()).toEqual([TEST_ROUTE]);
});

test.each([
  ['without a callback', {}, [TEST_ROUTE]],
  ['with a callback', { onCancel }, [TEST_ROUTE, Routes.SearchDialogs]],
  ['with a callback and closeOnCancel', { onCancel, closeOnCancel: true }, [TEST_ROUTE]],
])('cancelling %s', async (_, params, routes) => {
  await open({ type: 'symptoms', ...params });
  await press(await screen.findByTestId('cancel_search'));
  expect(onCancel).toHaveBeenCalledTimes('onCancel' in params ? 1 : 0);
  expect(openRoutes()).toEqual(routes);
});

test('leaving the search for a symptom is one press, and not another one for "back"', async () => {
  await logIn('ana');
  await renderScreen(null);
  await settle(() => openSymptomPicker(false));
  await press(await screen.findByTestId('cancel_search'));
  expect(openRoutes()).toEqual([TEST_ROUTE]);
  expect(JSON.stringify(trackedEvents())).not.toContain('SearchDialogs_back');
});

test.each([
  ['conditions', 'gout', [{ name: 'gout' }]],
  ['conditions', '  ', []],
  ['symptoms', 'gout', []],
])('the done key in the list of %s, after "%s"', async (list, typed, submitted) => {
  await open({ type: list });
  await type(typed);
  await settle(() => fireEvent(screen.getByTestId('search_text_input'), 'submitEditing'));
  expect(onSubmit.mock.calls.map(([item]) => item)).toEqual(submitted);
});

test.each([
  ['the list lacks', 200],
  ['can’t be looked up', 500],
])('a condition that %s is picked as it was typed', async (_, status) => {
  backend.fail('GET /main/api/v2/search/conditions', status, { body: [] });
  await open({ type: 'conditions' });
  await type('Fibromyalgia');
  await press(await option('Fibromyalgia'));
  expect(onSubmit.mock.calls.map(([item]) => item)).toEqual([{ name: 'Fibromyalgia' }]);
});

test('options are found in spite of a typing error, and come back whole', async () => {
  await open({
    type: 'options',
    options: { a: { id: '1', content: 'Penicillin' }, b: { option_id: '2', content: 'Latex gloves' } },
  });
  await type('latx');
  await press(await option('Latex gloves'));
  expect(onSubmit.mock.calls[0][0]).toEqual({
    option_id: '2',
    content: 'Latex gloves',
    code: '2',
    name: 'Latex gloves',
  });
});

test('that no drug matches is said only once the search has answered', async () => {
  await open({ type: 'prescribable' });
  await screen.findByText(/Type to find medication/);
  const findsNothing = backend.fail('GET /main/api/v2/search/drugs', 200, { body: [] });
  const release = backend.hold('GET /main/api/v2/search/drugs');
  await type('zzz');
  expect(screen.queryByText(/no matches found/i)).toBeNull();
  await release();
  expect(await screen.findByText(/no matches found for .zzz/i)).toBeOnTheScreen();
  findsNothing();

  const releaseNext = backend.hold('GET /main/api/v2/search/drugs');
  await type('ibu');
  expect(screen.queryByText(/no matches found for .ibu/i)).toBeNull();
  await releaseNext();
  expect(await option('Ibuprofen')).toBeOnTheScreen();
});

test('a symptom that isn’t listed can be told as another concern', async () => {
  await open({ type: 'symptoms' });
  await type('knee');
  expect(await option('Another concern')).toBeOnTheScreen();
});

test('a screen reader hears how much each search has found, and nothing before one is typed', async () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReset();
  const results = () => say.mock.calls.flatMap(([text]) => (/result/i.test(text) ? text : []));
  await open({ type: 'symptoms', isAdditionalComplaint: true });
  await option('All from A to Z');
  expect(results()).toEqual([]);
  await type('sore thr');
  await option('Sore throat');
  await type('knee');
  await screen.findByText(/We found nothing for/, {}, { timeout: 5000 });
  expect(results()).toEqual(['Results: 1', 'No results']);
});

test('a search for a further symptom without a match says so, and offers the whole list', async () => {
  await open({ type: 'symptoms', isAdditionalComplaint: true });
  await type('knee');
  expect(await screen.findByText(/We found nothing for/, {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(await option('All from A to Z')).toBeOnTheScreen();
});

test('a choice that its opener refuses is reported, and the dialog stays', async () => {
  await open({ type: 'general_medication' });
  onSubmit.mockImplementation(() => {
    throw new Error('Invalid intent type');
  });
  await type('ibu');
  await press(await option('Ibuprofen'));
  expect(reportedErrors()).toHaveLength(1);
  expect(openRoutes()).toContain(Routes.SearchDialogs);
});

test('a list that nobody registered is reported, and the dialog leaves', async () => {
  await open({ type: 'constructor' });
  expect(reportedErrors()).toHaveLength(1);
  expect(openRoutes()).toEqual([TEST_ROUTE]);
});
