import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { openedScreens, renderHome } from '../test/open-screen';
import { handleDisclaimer } from './handle-disclaimer';
import { openAssessmentTOS } from './open-assessment-tos';

const disclaimer = () => handleDisclaimer({ name: 'fever', body: 'Call **911**', submitTitle: 'Accept' });

test.each([
  ['accepted', disclaimer, () => fireEvent.press(screen.getByText('Accept')), true, ['fever_approve'], []],
  ['closed', disclaimer, () => fireEvent.press(screen.getByTestId('close_popup')), false, [], []],
  ['left by a link', disclaimer, () => NavService.reset(Routes.Welcome), false, [], []],
  [
    'those of an assessment',
    openAssessmentTOS,
    () => fireEvent.press(screen.getByTestId('coviddisclaimer_approve')),
    true,
    ['covid_disclaimer_approve'],
    // They stay until the caller opens the chat.
    [Routes.GenericPopup],
  ],
])('terms: %s', async (_, ask, answer, isAccepted, reported, open) => {
  const { analytics } = await renderHome();
  let accepted: Promise<boolean> | undefined;
  await act(async () => {
    accepted = ask();
  });
  expect(openedScreens()).toEqual([Routes.GenericPopup]);
  await act(async () => answer());
  await expect(accepted).resolves.toBe(isAccepted);
  expect(analytics.trackButtonPress.mock.calls.flat()).toEqual(reported);
  expect(openedScreens()).toEqual(open);
});
