import { strict as assert } from 'node:assert';
import { holdsToCamera, picksPicture } from '../harness/camera';
import { answers, complainsOf, isInNoDanger, NO, newestChatOf, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const CHAT = 'chat-clinician-active';

const RASH = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="900"><rect width="600" height="900" fill="#e6b99b"/>
  <g fill="#cf6a5e" opacity=".7"><circle cx="300" cy="430" r="70"/><circle cx="215" cy="520" r="36"/><circle cx="370" cy="545" r="24"/></g></svg>`;

const tap = (person: Person, testId: string) => person.page.getByTestId(testId).click();
const uploads = async (person: Person) =>
  (await person.backend.requests('/zelk-uploads')).filter(({ method }) => method === 'PUT');
const savedReadings = async (person: Person) =>
  (await person.backend.requests('/main/api/v2')).filter(
    ({ path, method }) => method === 'POST' && path.endsWith('/measurements'),
  );

async function joinsClinician(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId: CHAT });
}

async function writes(person: Person, text: string): Promise<void> {
  await person.page.getByTestId('text_input_footer').fill(text);
  await tap(person, 'submit_input_footer');
}

async function seesLivePicture({ page }: Person): Promise<void> {
  await page.waitForFunction(() => document.querySelector('video')?.readyState === 4);
}

async function seesPhotoFullScreen(person: Person): Promise<void> {
  await person.presses(/tap to view/i);
  await person.page.waitForFunction(() =>
    [...document.images].some(({ src, alt, naturalWidth }) => src.includes('zelk-uploads') && alt && naturalWidth > 0),
  );
  await person.picture('full-screen');
}

async function takesPhoto(person: Person): Promise<void> {
  await joinsClinician(person);
  await holdsToCamera(person, RASH);
  await tap(person, 'open_camera_footer');
  await seesLivePicture(person);
  await person.picture('camera');
  await person.page.getByTestId('take_picture_button').dblclick();
  await person.sees('the photo came through well');
  await person.picture('sent');
  assert.equal((await uploads(person)).length, 1);
  await seesPhotoFullScreen(person);
}

async function picksPhotoAndTriesAgain(person: Person): Promise<void> {
  await joinsClinician(person);
  await picksPicture(person, /library|choose/i, 'Not a picture');
  await person.sees('We can’t read this picture');
  await person.presses(/^ok$/i);
  await picksPicture(person, /library|choose/i, RASH);
  await person.sees('Choose another');
  await person.picture('picked');
  await person.backend.plan({ path: '/zelk-uploads', method: 'PUT', status: 503, times: 1 });
  await person.presses(/^Send$/);
  await person.sees('We could not send the photo');
  await person.picture('failed');
  await person.presses('Try again');
  await person.sees('the photo came through well');
  assert.equal((await uploads(person)).length, 2);
  await seesPhotoFullScreen(person);
}

async function refusesCamera(person: Person): Promise<void> {
  await joinsClinician(person);
  await person.phone.grantPermissions([]);
  await tap(person, 'open_camera_footer');
  await person.sees('allow the app to use your camera');
  await person.picture('refused');
  await person.presses('Open settings');
  await person.sees('Please open the settings yourself');
  await person.presses(/^Ok$/);
  await person.presses(/^Back$/);
  await person.sees('A photo of the swelling');
}

async function addsPhotoToInterview(person: Person): Promise<void> {
  await complainsOf(person, 'Rash');
  await isInNoDanger(person);
  await holdsToCamera(person, RASH);
  await answers(person, 'lips or tongue swollen', NO);
  await answers(person, 'Where is the rash?', 'Choose the areas');
  await tap(person, 'location.area.3104');
  await tap(person, 'location.area.3103');
  await person.presses('Whole body');
  await person.presses('Done');
  await answers(person, 'Which of these does it look like?', 'Show the pictures');
  await answers(person, 'Blisters', 'Raised welts');
  await person.presses(/^\W?Done$/);
  await answers(person, 'Did any of these come before it?', 'Show the pictures');
  await answers(person, 'A new medicine', 'None of these');
  await answers(person, 'add a photo of the rash', 'Take a photo', 'asked');
  for (const choice of ['Take another photo', 'Use this photo']) {
    await seesLivePicture(person);
    await tap(person, 'take_picture_button');
    await person.sees('Is the photo clear?');
    await person.picture('review');
    await person.presses(choice);
  }
  await person.sees('Rash noted at');
  const { messages } = await newestChatOf(person, 'ana');
  assert.match(String(messages.find(({ type }) => type === 'photo')?.data?.signedUrl), /zelk-uploads\/rash-/);
}

async function specimen(person: Person, side: 'front' | 'back'): Promise<string> {
  return (await fetch(`${person.backend.address}/assets/specimen-licence/${side}.svg`)).text();
}

/** By the employees' debug screen. */
async function opensScanner(person: Person): Promise<void> {
  await person.page.getByTestId('welcome.employee.login').dblclick();
  await person.presses('Debug Info');
  await person.presses('Scan an identity document');
}

async function hasScannedSpecimen(person: Person): Promise<void> {
  await person.sees('Name: ALEX SAMPLE');
  await person.sees('Born: 04/23/1990');
  await person.sees('Address: 123 MAIN ST, COLUMBUS, OH 43215');
  await person.page.getByRole('img', { name: 'The front' }).first().waitFor();
  await person.page.getByRole('img', { name: 'The back' }).first().scrollIntoViewIfNeeded();
  await person.picture('read');
}

async function scansWithCamera(person: Person): Promise<void> {
  await person.opensApp();
  await holdsToCamera(person, await specimen(person, 'back'));
  await opensScanner(person);
  await seesLivePicture(person);
  await person.picture('front');
  await tap(person, 'take_picture_button');
  await hasScannedSpecimen(person);
}

async function scansPictures(person: Person): Promise<void> {
  await person.opensApp();
  await person.phone.grantPermissions([]);
  await opensScanner(person);
  await picksPicture(person, /picture of your ID/, await specimen(person, 'front'));
  await picksPicture(person, /picture of the back/, RASH);
  await person.sees('We could not read this picture');
  await person.presses(/^Ok$/);
  await person.picture('without-camera');
  await picksPicture(person, /picture of the back/, await specimen(person, 'back'));
  await hasScannedSpecimen(person);
}

async function entersBloodPressure(person: Person): Promise<void> {
  await joinsClinician(person);
  await person.backend.post(`clinician/${CHAT}/send/blood-pressure`);
  await person.sees('Cuff position on arm');
  await person.picture('empty');
  await person.types('Systolic (mmHg)', '1200');
  await person.types('Diastolic (mmHg)', '8o');
  await person.presses('Save and close');
  await person.sees('Valid range: 40-260 mmHg');
  await person.sees('Valid range: 30-150 mmHg');
  await person.picture('refused');
  assert.equal((await savedReadings(person)).length, 0);

  await person.types('Systolic (mmHg)', '138');
  await person.types('Diastolic (mmHg)', '86');
  await person.presses('Sitting');
  await person.presses('Upper left');
  await person.picture('chosen');
  await person.presses('Save and add new');
  await person.sees(/138\/86 mmHg, /);
  await person.picture('one-saved');
  await person.types('Systolic (mmHg)', '132');
  await person.types('Diastolic (mmHg)', '84');
  await person.presses('Save and close');
  await person.sees('I have 138/86 and 132/84.');
  await person.picture('answered');
  assert.equal((await savedReadings(person)).length, 2);
  await writes(person, 'I will.');
}

async function followsUpBloodPressure(person: Person): Promise<void> {
  await complainsOf(person, 'High blood pressure');
  await isInNoDanger(person);
  await answers(person, 'Do you have a severe headache', NO);
  await answers(person, 'Can you measure it now?', 'Enter a reading', 'asked');
  await person.presses(/^Close$/);
  await person.nolongerSees('Cuff position on arm');
  await person.presses('Enter a reading');
  await person.types('Systolic (mmHg)', '138');
  await person.types('Diastolic (mmHg)', '86');
  await person.presses('Save and close');
  await answers(person, 'medication for it', 'Yes, every day', 'answered');
  await person.sees('Which state are you in right now?');
  assert.equal((await savedReadings(person)).length, 1);
}

export const photoJourneys: Journey[] = [
  { name: 'photo-camera', walk: takesPhoto },
  { name: 'photo-camera-on-white', edition: 'wendril', walk: takesPhoto },
  { name: 'photo-camera-right-to-left', walk: rightToLeft(takesPhoto) },
  { name: 'photo-gallery-failing-once', walk: picksPhotoAndTriesAgain },
  { name: 'photo-camera-refused', walk: refusesCamera },
  { name: 'photo-in-interview', walk: addsPhotoToInterview },
  { name: 'photo-id-scan', walk: scansWithCamera },
  { name: 'photo-id-scan-from-pictures', walk: scansPictures },
  { name: 'blood-pressure', walk: entersBloodPressure },
  { name: 'blood-pressure-follow-up', walk: followsUpBloodPressure },
  { name: 'blood-pressure-on-white-right-to-left', edition: 'wendril', walk: rightToLeft(entersBloodPressure) },
];
