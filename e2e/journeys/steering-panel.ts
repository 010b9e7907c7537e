/*
 * Tries the page that shows the app in a frame with a control panel beside it. Each part of the
 * walk does something in the panel and then waits for its effect in the app, so two places are
 * watched at once: the outer page and the frame. The login comes before the outer page is built,
 * because that page needs the app's origin.
 */
import { framePage } from '../../local-backend/src/services/phone-frame/frame-page';
import type { Journey } from '../harness/journey';
import { appLink } from '../harness/links';
import type { Person } from '../harness/person';

/** Somebody who tries the app as Ana plays the other side from the panel beside the phone. */
export const steeringPanel: Journey = {
  name: 'steering-panel',
  async walk(person) {
    const { page } = person;
    // A frame locator is looked up anew at each use, so it can be made before the page has a
    // frame.
    const app = page.frameLocator('iframe');
    await person.backend.post('clock/stop');
    await person.isLoggedInAs('ana');
    await opensPageAroundPhone(person);
    await person.sees('Everything medical here is made up');
    await app.getByTestId('button.tab.home').waitFor();
    await person.picture('page');

    await person.presses('Switch a flag');
    await page.getByLabel(/^Flag/).selectOption('enable-application-badge');
    await person.presses(/^On$/);
    await app.getByTestId('badge').waitFor();
    await person.picture('flag');
    // Back to the default, so that the rest of the walk doesn't run with the flag switched on.
    await person.presses(/^Default$/);
    await app.getByTestId('badge').waitFor({ state: 'detached' });

    await app.getByText('Chats', { exact: true }).click();
    await app.getByText('Rash on the arm').click();
    await app.getByText('On my left arm').waitFor();
    await person.presses('Write as the clinician');
    // This has to be the chat that is open in the frame, or the messages written below would never
    // show there.
    await page.getByLabel(/^Chat/).selectOption('chat-waiting-for-clinician');
    await person.presses(/^Join$/);
    await app.getByText(/joined at/).waitFor();
    await person.types(/^Message/, 'Does it itch?');
    await person.presses(/^Write$/);
    await app.getByText('Does it itch?').waitFor();
    await person.picture('clinician');
    await person.presses('End visit');
    await app.getByText(/The visit ended/).waitFor();
    // An ended visit must also leave the panel's own list of chats.
    await page.getByRole('option', { name: /Rash on the arm/ }).waitFor({ state: 'detached' });

    await person.presses('Send a notification');
    await person.presses('Send notification');
    await person.sees('The notification is handed to the app.');
    await app.getByText('Is one side worse than the other?').waitFor();
    await person.presses(/^Push to Ana/);
    await app.getByText('On my left arm').waitFor();
    // A lone brace is JSON that breaks off, so the parser's error has to appear in the panel
    // instead of a notification in the app.
    await person.types(/^Payload/, '{');
    await person.presses('Send notification');
    await person.sees(/JSON at position/);
    await person.picture('notification');

    await person.presses('Send a link');
    await person.types(/^Link/, appLink('account_create=true'));
    await person.presses('Send link');
    await app.getByText('Add your mobile number').waitFor();
  },
};

/** A journey's backend is started before its app, and so can't serve this page itself. */
async function opensPageAroundPhone({ page, backend }: Person): Promise<void> {
  // The origin has to be read before the page goes to the backend; afterwards it would be the
  // backend's and no longer the app's.
  const body = String(await framePage(new URL(page.url()).origin));
  await page.setViewportSize({ width: 1280, height: 900 });
  // Content that is set keeps the address of the page it replaces, so the panel's relative
  // requests reach the backend.
  await page.goto(backend.address);
  // Routed before the content is set, so that even the first request for this stream gets the
  // answer: a single “end” event, and the stream is over.
  await page.route('**/app-build', (route) =>
    route.fulfill({ contentType: 'text/event-stream', body: 'event: end\ndata: end\n\n' }),
  );
  await page.setContent(body);
}
