import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeLogCollection } from '#/platform/src/log-collection/fake';
import { Routes } from '#/services/src/routes';
import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { sendFeedback } from './contact-support';

async function contactForm(): Promise<Record<string, string>> {
  const navigate = jest.spyOn(NavService, 'navigate');
  await renderRoute(Routes.SupportMenuInChat);
  await press(await screen.findByText('Contact support'));
  const [route, params] = navigate.mock.lastCall ?? [];
  navigate.mockRestore();
  expect(route).toBe(Routes.WebviewCard);
  return Object.fromEntries(new URL(Object(params).uri).searchParams);
}

test('the contact form knows who writes, and the log does not', async () => {
  await logIn('ben');
  expect(await contactForm()).toEqual({
    email: 'ben@example.com',
    firstName: 'Ben',
    language: 'en_US',
    lastName: expect.any(String),
    origin: 'App Support Form',
    patientUserId: 'ben',
    lang: 'en',
  });
  expect(JSON.stringify(fakeLogCollection.lines)).not.toContain('example.com');
});

test.each([
  ['nobody is logged in', async () => {}],
  ['the login can’t be read', () => logIn('ben').then(() => void backend.fail('/*', 'offline'))],
])('support can be reached when %s', async (_, prepare) => {
  await prepare();
  expect(await contactForm()).not.toHaveProperty('email');
});

test('a form that was asked for before the logout does not open after it', async () => {
  await logIn('ben');
  await renderRoute(Routes.SupportMenuInChat);
  const release = backend.hold('GET /accounts/user/*/profile');
  await press(await screen.findByText('Contact support'));
  await logOut();
  await release();
  expect(NavService.getCurrentRouteName()).not.toBe(Routes.WebviewCard);
});

test.each([
  [true, ['Log in', 'Questions and answers', 'Contact support']],
  [false, ['Questions and answers', 'Contact support']],
])('with the login option %s the menu offers %p', async (showLoginOption, rows) => {
  await renderRoute(Routes.SupportMenu, { showLoginOption });
  const shown = await screen.findAllByText(/^(Log in|Questions|Contact)/);
  expect(shown.map(({ props }) => props.children)).toEqual(rows);
});

test('the subject of a feedback mail is encoded', async () => {
  await sendFeedback();
  expect(fakeLinks.opened).toEqual(['mailto:support@zelk.invalid?subject=Feedback%20on%20the%20app']);
});
