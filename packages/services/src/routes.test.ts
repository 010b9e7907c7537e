/*
 * Guards the route tables: unique root names, the prefix of a flow's steps, and the stack found
 * for a route.
 */
import { PRE_VISIT_PREP_ROUTES, Routes, STACK_ROUTE_TO_STACK_NAME } from './routes';

// A set drops repeats, so two keys with one value make it smaller than the key count.
test('no two screens share a name', () => {
  expect(new Set(Object.values(Routes)).size).toBe(Object.keys(Routes).length);
});

test('the steps of a flow bear its name', () => {
  expect(PRE_VISIT_PREP_ROUTES.PHARMACY_SELCTOR).toBe('pre_visit_prep_pharmacy_selctor');
});

// Covers the override, the default, a wizard left out, and an unknown name.
test.each([
  [Routes.MainScreenTabsMenu, 'tabs_menu_stack'],
  [Routes.AppChat, 'app_stack'],
  [Routes.MedicalHistoryWizard, undefined],
  ['home_tab_of_another_app', undefined],
])('%s belongs to %s', (route, stack) => {
  expect(STACK_ROUTE_TO_STACK_NAME[route]).toBe(stack);
});
