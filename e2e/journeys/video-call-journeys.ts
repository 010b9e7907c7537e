import type { Page } from 'playwright-core';
import { framePage } from '../../local-backend/src/services/phone-frame/frame-page';
import { holdsToCamera } from '../harness/camera';
import { opensChat } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { logsOut, opensProfileTab } from '../harness/profile-tab';

const CHAT = 'chat-clinician-active';

const FACE = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="800"><rect width="600" height="800" fill="#b9d3cf"/>
  <circle cx="300" cy="360" r="150" fill="#e2b08f"/><path d="M60 800q240-420 480 0" fill="#40637a"/></svg>`;

/** The panel beside the phone, in a window of its own. */
async function opensPanel({ phone, backend }: Person): Promise<Page> {
  const clinician = await phone.newPage();
  await clinician.goto(backend.address);
  await clinician.setContent(String(await framePage('about:blank')));
  await clinician.getByText('Call a member by video').click();
  await clinician.getByRole('option', { name: /ana/ }).first().waitFor({ state: 'attached' });
  await clinician.locator('#video select').selectOption(CHAT);
  return clinician;
}

/** A picture stands still when its connection is lost, so two looks must differ. */
async function getsFrames(page: Page, video: string): Promise<void> {
  const frames = () =>
    page.evaluate((selector) => {
      const element = document.querySelector<HTMLVideoElement>(selector);
      return element?.videoWidth ? element.getVideoPlaybackQuality().totalVideoFrames : 0;
    }, video);
  await page.waitForFunction((selector) => !!document.querySelector<HTMLVideoElement>(selector)?.videoWidth, video);
  const before = await frames();
  await page.waitForFunction(
    ([selector, seen]) =>
      (document.querySelector<HTMLVideoElement>(String(selector))?.getVideoPlaybackQuality().totalVideoFrames ?? 0) >
      Number(seen) + 3,
    [video, before] as const,
  );
}

const DOCTOR = 'video[aria-label="Dr. Nina Patel"]';

/** Notes every device that the page takes, to tell afterwards whether its light is off. */
async function watchesDevices({ page }: Person): Promise<void> {
  await page.addInitScript(() => {
    const taken: MediaStreamTrack[] = [];
    Object.assign(window, { taken });
    const devices = navigator.mediaDevices;
    const take = devices.getUserMedia.bind(devices);
    devices.getUserMedia = async (constraints) => {
      const stream = await take(constraints);
      taken.push(...stream.getTracks());
      return stream;
    };
  });
}

/** The lights of all others are off. */
async function onlyRuns({ page }: Person, ...kinds: string[]): Promise<void> {
  await page.waitForFunction((expected) => {
    const taken: MediaStreamTrack[] = Reflect.get(window, 'taken');
    const running = taken.filter(({ readyState }) => readyState === 'live').map(({ kind }) => kind);
    return taken.length > 0 && running.sort().join() === expected;
  }, kinds.sort().join());
}

async function isCalled(person: Person): Promise<Page> {
  await person.backend.post('clock/stop');
  await person.backend.setFlag('enable-getstream', true);
  await watchesDevices(person);
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId: CHAT });
  await holdsToCamera(person, FACE);
  await person.phone.grantPermissions(['camera', 'microphone']);
  const clinician = await opensPanel(person);
  await clinician.getByRole('button', { name: 'Call', exact: true }).click();
  await clinician.getByText('Waiting for the member to join.').waitFor();
  return clinician;
}

async function joins(person: Person): Promise<void> {
  await person.presses(/^Join your video visit/);
  await person.sees('Set up your call before joining');
  await person.page.waitForFunction(() => !!document.querySelector('video')?.videoWidth);
  await person.page.getByRole('button', { name: 'Turn camera off' }).waitFor();
}

async function talksByVideo(person: Person): Promise<void> {
  const clinician = await isCalled(person);
  await person.sees('Join your video visit');
  await person.picture('card');
  await joins(person);
  await person.picture('lobby');
  await person.presses(/^Join$/);
  await getsFrames(person.page, DOCTOR);
  await getsFrames(clinician, '#member');
  await person.picture('call');
  await clinician.screenshot({ path: 'e2e/pictures/video-call/clinician.png' });

  await person.presses('Mute');
  await person.presses('Turn camera off');
  await person.presses('Unmute');
  await onlyRuns(person, 'audio');
  await person.picture('camera-off');
  await person.presses('Turn camera on');
  await person.presses('Switch to the other camera');
  await getsFrames(clinician, '#member');

  await person.presses('Minimize');
  await person.page.getByTestId('text_input_footer').fill('I can see you well.');
  await person.page.getByTestId('submit_input_footer').click();
  await person.sees('I can see you well.');
  await getsFrames(clinician, '#member');
  await person.picture('minimised');

  await person.presses(/^Your video call is in progress/);
  await getsFrames(person.page, DOCTOR);
  await person.presses('Hang up');
  await onlyRuns(person);
  await clinician.getByText('Waiting for the member to join.').waitFor();

  await joins(person);
  await person.presses(/^Join$/);
  await getsFrames(person.page, DOCTOR);
  await getsFrames(clinician, '#member');
  await clinician.getByRole('button', { name: 'Hang up' }).click();
  await person.sees('The video visit has ended');
  await onlyRuns(person);
  await person.picture('ended');
}

/** From the home tab's banner. The call goes on while she is on other tabs, and ends with her login. */
async function logsOutDuringCall(person: Person): Promise<void> {
  await person.backend.post('clock/stop');
  await watchesDevices(person);
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.sees('Your visit is in progress');
  await person.picture('visit-banner');
  await holdsToCamera(person, FACE);
  await person.phone.grantPermissions(['camera', 'microphone']);
  const clinician = await opensPanel(person);
  await clinician.getByRole('button', { name: 'Call', exact: true }).click();
  await person.sees('Join your visit');
  await person.picture('call-banner');
  await person.presses(/^Join your visit/);
  await person.sees('Set up your call before joining');
  await onlyRuns(person, 'audio', 'video');
  await person.presses(/^Join$/);
  await getsFrames(person.page, DOCTOR);

  await person.presses('Minimize');
  await person.page.getByTestId('chatList').waitFor();
  await person.page.getByTestId('chat_header_back_button').click();
  await opensProfileTab(person);
  await person.sees('Your video call is in progress');
  await getsFrames(clinician, '#member');
  await person.picture('on-other-tabs');
  await logsOut(person);
  await onlyRuns(person);
  await clinician.getByText('Waiting for the member to join.').waitFor();
  await person.picture('logged-out');
}

export const videoCallJourneys: Journey[] = [
  { name: 'video-call', walk: talksByVideo },
  { name: 'video-call-logout', edition: 'pravel', walk: logsOutDuringCall },
];
