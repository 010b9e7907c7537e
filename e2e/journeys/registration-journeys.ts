/*
 * Takes people through registering for a visit and confirming who they are, with photo ID,
 * personal details, selfie, contact, pharmacy and insurance. Each walk has a clinician send the
 * message that opens the flow, then goes through the steps in the order the app sets, using the
 * shared helpers for scans and photographs. The walks differ in what goes wrong on the way: the
 * app is closed, there is no camera, a birth date does not fit, or an identity check fails.
 * Helpers stop at different points, some before Continue, so the caller decides whether a step is
 * finished or abandoned.
 */
import assert from 'node:assert/strict';
import { holdsToCamera, picksPicture } from '../harness/camera';
import { isWithClinician, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { opensLastEmail } from '../harness/links';
import type { Person } from '../harness/person';
import {
  continues,
  endsRegistration,
  FACE,
  givesInsurance,
  namesContact,
  photographs,
  scansId,
  showsIdentity,
  specimen,
} from '../harness/registration';

/** In a visit's chat the clinician sends what opens one of the flows. */
async function isAskedFor(person: Person, owner: string, sendable: string, beganAsGuest = false): Promise<string> {
  // The chat's id is handed back for walks that leave the app and have to find the same chat
  // again.
  const { chatId, send } = await isWithClinician(person, { owner, beganAsGuest });
  await send(sendable);
  return chatId;
}

/** Closes the app, and comes back by the chat. */
async function takesUp(person: Person, chatId: string): Promise<void> {
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.presses('Register for the visit');
}

async function givesDetails(person: Person): Promise<void> {
  await person.sees('Enter info to verify your identity');
  // Continues once with the number still empty, to bring up the complaint, and only then fills it
  // in.
  await continues(person);
  await person.sees('Enter a valid SSN');
  await person.picture('details-incomplete');
  // Types key by key, so the field handles each digit as it would a person's typing. The pattern
  // allows for more text after the label's first words.
  await person.page.getByLabel(/^Social Security Number/).pressSequentially('123456789');
  await person.picture('details');
  await continues(person);
}

/**
 * Ends at the review of the photo without continuing. The walk that registers Ben uses this to
 * close the app with the selfie not yet accepted.
 */
async function takesSelfie(person: Person): Promise<void> {
  await person.sees('Take a selfie to verify identity');
  await person.picture('selfie');
  await holdsToCamera(person, FACE);
  await photographs(person, 'Take a selfie', 'selfie-camera');
  await person.picture('selfie-review');
}

/** Ben scans his licence and takes a selfie. He closes the app at every step, and goes on at the first that is not done. */
async function registers(person: Person): Promise<void> {
  const chatId = await isAskedFor(person, 'ben', 'visit-registration');
  await person.presses('Register for the visit');
  await person.sees('Lastly, review your account');
  await person.picture('instructions');
  await continues(person);
  await person.sees('Scan both sides of your photo ID');
  await person.picture('id');
  await scansId(person, 'of=ben');
  await person.picture('id-scanned');
  // The scans were not confirmed by Continue, so the step is not done and both sides have to be
  // scanned again.
  await takesUp(person, chatId);
  await scansId(person, 'of=ben');
  await continues(person);
  await givesDetails(person);
  await takesSelfie(person);
  await takesUp(person, chatId);
  // The same holds for the selfie. The face is still before the camera, so it need not be held up
  // a second time.
  await photographs(person, 'Take a selfie');
  await continues(person);
  await person.sees('Add an emergency contact');
  await takesUp(person, chatId);
  await namesContact(person, 'emergency-contact');
  await person.sees('Search by address');
  await person.picture('pharmacy');
  await person.presses('Skip for now');
  await photographs(person, 'Upload front');
  // The skipped pharmacy counts as done and isn't offered again, while the insurance card,
  // photographed but not confirmed, has to be given anew.
  await takesUp(person, chatId);
  await givesInsurance(person);
  await endsRegistration(person, 'additional-details');
  await person.picture('registered');
}

/** Ben's browser has no camera, and he no insurance. */
async function hasNeither(person: Person): Promise<void> {
  await isAskedFor(person, 'ben', 'visit-registration');
  await person.presses('Register for the visit');
  await continues(person);
  await scansId(person, 'of=ben');
  await continues(person);
  await givesDetails(person);
  await person.presses('Take a selfie');
  await person.sees('The camera is off');
  await person.picture('camera-off');
  // With the camera off, a picture from the device takes the place of the selfie, and the flow
  // goes on as usual.
  await picksPicture(person, 'Choose a picture', FACE);
  await person.sees('Change image');
  await continues(person);
  await person.sees('Add an emergency contact');
  await person.presses('Skip for now');
  await person.sees('Search by address');
  await person.presses('Skip for now');
  await person.presses('Upload front');
  await picksPicture(person, 'Choose a picture', FACE);
  await person.sees('Change image');
  await person.picture('insurance');
  // A picture is already chosen here, and going on without insurance must still be possible.
  await person.presses('Continue without insurance');
  await person.sees('Tell us more about yourself');
  await continues(person);
  await person.sees('Thank you, you are registered.');
}

/** The specimen is somebody else's age: a few days off, or years. She registers for the same visit all the same. */
async function hasOtherBirthDate(person: Person): Promise<void> {
  const chatId = await isAskedFor(person, 'ana', 'visit-registration');
  await person.presses('Register for the visit');
  await continues(person);
  await scansId(person, 'of=ana&born=1987-03-10');
  await continues(person);
  // A difference of days only warns, and the ID can be kept or changed.
  await person.sees('You can still proceed');
  await person.picture('days');
  await person.presses(/^Back/);
  await person.presses('Change image');
  // Both sides are replaced, since front and back must show the same birth date. It is nearly
  // three years later than the first one, and now only a restart of the intake is offered.
  await picksPicture(person, /picture of your ID/, await specimen(person, 'front', 'of=ana&born=1990-01-01'));
  await picksPicture(person, /picture of the back/, await specimen(person, 'back', 'of=ana&born=1990-01-01'));
  await person.sees('Change image');
  await continues(person);
  await person.sees('Restart visit intake');
  await person.picture('years');
  await person.presses('Restart visit intake');
  await person.page.getByTestId('button.tab.home').waitFor();
  await takesUp(person, chatId);
  // After the restart the same chat still leads to the registration, which goes on at the selfie
  // and asks for no ID again.
  await person.sees('Take a selfie to verify identity');
}

/** In a hospital's edition, where Ben began as a guest. He has not confirmed his e-mail address. The first check does not pass. */
async function isChecked(person: Person): Promise<void> {
  await person.backend.post('people/ben/email-unconfirmed');
  await isAskedFor(person, 'ben', 'visit-registration', true);
  await person.presses('Register for the visit');
  await continues(person);
  await person.sees('Verify your email');
  await person.presses('Resend link');
  await person.sees('Sent email');
  await person.picture('email');
  // Waits for "Sent email" first, as an earlier look could find no message or an older one.
  await opensLastEmail(person, 'ben@example.com');
  // Must be planned before the popup is confirmed, because that opens the check. It fails once, so
  // the next opening gets the real page.
  await person.backend.plan({ path: '/identity-check', method: 'GET', status: 503, times: 1 });
  await person.presses(/^ok$/i);

  // The vendor's page is an error page, which offers nothing.
  const check = person.page.getByRole('dialog', { name: 'Identity check' });
  await person.presses(check.getByRole('button'));
  await person.presses('Register for the visit');
  await check.waitFor();
  // Escape has to close the dialog as its button does, and the check must open again afterwards.
  await person.page.keyboard.press('Escape');
  await person.presses('Register for the visit');

  // The result is set before the identity is shown, so the refusal follows without a wait.
  await person.backend.post('identity-check', { passes: false });
  await showsIdentity(person, 'vendor');
  await person.sees('Contact Support to continue');
  await person.picture('not-passed');
  await person.presses('Close');

  await person.presses('Register for the visit');
  await showsIdentity(person);
  await person.picture('waiting');
  // No result is posted this time. The backend's clock moves on by 8000 ms, and the details
  // follow. The picture of the waiting screen has to be taken before that.
  await person.backend.post('clock/advance', { milliseconds: 8000 });
  await person.sees('Enter info to verify your identity');
  // Nobody has typed the name in this walk, so the form must have come filled in.
  assert.equal(await person.page.getByLabel('Last name').inputValue(), 'Okafor');
}

/** Before the hospital's records are fetched for him. */
async function confirmsIdentity(person: Person): Promise<void> {
  await isAskedFor(person, 'ben', 'history-sync-preparation');
  await person.picture('asked');
  await person.presses('Confirm my identity');
  await showsIdentity(person, 'vendor');
  await person.sees('Identity Verification');
  await person.picture('waiting');
  // Posted only after the waiting screen is pictured, as the result ends the wait.
  await person.backend.post('identity-check', { passes: true });
  await givesDetails(person);
  await person.sees('your identity is confirmed');
  await person.picture('confirmed');
}

export const registrationJourneys: Journey[] = [
  { name: 'registration', walk: registers },
  { name: 'registration-without-camera-or-insurance', walk: hasNeither },
  { name: 'registration-other-birth-date', walk: rightToLeft(hasOtherBirthDate) },
  { name: 'registration-identity-check', edition: 'pravel', walk: isChecked },
  { name: 'identity-check-for-records', edition: 'wendril', walk: rightToLeft(confirmsIdentity) },
];
