/*
 * Renders the members screen against fakes to check two things: that a missing or unloadable
 * picture gives way to an initial, and that the edition decides where adding a child leads.
 */
import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';

test.each([
  ['whoever has no picture', () => backend.answersTersely()],
  ['a picture that can’t be loaded', () => backend.fail('GET /assets/people/*', 'offline')],
])('%s is replaced by an initial', async (_, lacksPictures) => {
  lacksPictures();
  await logIn('ana');
  await renderRoute(Routes.Members);
  await screen.findByText(/^Leo/);
  // Avatars are hidden from accessibility, so the query has to include hidden elements to find
  // their letters.
  const initials = screen.getAllByText(/^[A-Z]$/, { includeHiddenElements: true }).map(({ props }) => props.children);
  expect(initials.sort()).toEqual(['A', 'L', 'M']);
});

test.each([
  ['zelk', Routes.MemberOnboardingChat],
  ['wendril', Routes.ManageProfiles],
])('%s: a child is added by the edition’s own way', async (edition, route) => {
  fakeConfiguration.switchEdition(edition);
  // The page's own default for this flag is false, which leaves the footer button out.
  fakeFeatureFlagClient.set('profile-manage-health-profile-add-children', true);
  await logIn('ana');
  await renderRoute(Routes.Members);
  await press(await screen.findByText('Add a child'));
  expect(NavService.getCurrentRoute()?.name).toBe(route);
});
