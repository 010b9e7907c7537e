/*
 * Puts the app in the background, starts a wait, lets one event happen and then checks whether the
 * wait has ended. Each row of the table pairs an event with the outcome it should have; the store
 * and the content are set up once for all rows.
 */
import { configureStore } from '@reduxjs/toolkit';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { AppNotificationsController } from '../../controllers/notifications/app-notifications-controller';
import { rootReducer } from '../../store/root-reducer';
import { setStore } from '../../store/store-holder';
import { waitForWakeup } from './wait-for-wakeup';

provideContent();
setStore(configureStore({ reducer: rootReducer }));

const notify = (data: object) =>
  AppNotificationsController.onNotification({ data: { ...data }, userInteraction: false, foreground: false });

test.each([
  ['nothing', () => {}, false],
  ['a notification that says nothing to do', () => notify({ campaign_name: 'spring' }), false],
  ['a notification that says what to do', () => notify({ type: 'check_new_messages' }), true],
  ['somebody who opens it', () => fakeAppState.change('active'), true],
])('an app in the background and %s', async (_, happen, isAwake) => {
  fakeAppState.change('background');
  const wake = jest.fn();
  void waitForWakeup().then(wake);
  await happen();
  // A timer fires after the promise callbacks that are already queued, so a wake-up that is due
  // has reached the mock before it is counted.
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(wake.mock.calls.length).toBe(isAwake ? 1 : 0);
});
