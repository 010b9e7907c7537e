import { holdsToCamera, picksPicture } from '../harness/camera';
import { isWithClinician, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { FACE, namesContact, specimen } from '../harness/registration';

/** In a visit's chat the clinician sends what opens a wizard. */
async function isAsked(person: Person, sendable: string, fields = {}): Promise<string> {
  const { chatId, send } = await isWithClinician(person, fields);
  await send(sendable);
  await person.sees('I need a few details');
  await person.presses('Go on');
  return chatId;
}

async function scansId(person: Person): Promise<void> {
  await person.sees('Have your photo ID at hand');
  await person.picture('photo-id');
  await person.presses('Open the camera');
  await picksPicture(person, /picture of your ID/, await specimen(person, 'front', 'of=ana'));
  await picksPicture(person, /picture of the back/, await specimen(person, 'back', 'of=ana'));
}

async function goesOn(person: Person, text: string | RegExp, picture: string): Promise<void> {
  await person.sees(text);
  await person.picture(picture);
  await person.presses('Next');
}

async function takesSelfie(person: Person): Promise<void> {
  await person.sees('Take a selfie');
  await person.picture('selfie');
  await person.presses('Take a photo');
  await photographs(person, 'Is your whole face in the picture', 'selfie');
}

async function photographs(person: Person, question: string, subject: string): Promise<void> {
  await person.page.waitForFunction(() => document.querySelector('video')?.readyState === 4);
  await person.picture(`${subject}-camera`);
  await person.page.getByTestId('take_picture_button').click();
  await person.sees(question);
  await person.picture(`${subject}-review`);
  await person.presses('Yes');
}

async function provesNumber(person: Person): Promise<void> {
  await person.sees('What’s your mobile number?');
  await person.page.getByTestId('phone_input_plexa').fill('6175550177');
  await goesOn(person, 'What’s your mobile number?', 'phone');
  await person.presses('Add it');
  await person.sees('Enter the code that we sent');
  await person.picture('code');
  await person.page.getByTestId('code_input_field').fill('123456');
}

/** With a new number. The contact is the last step; the insurance that is asked for then can wait. */
async function completesAccount(person: Person): Promise<void> {
  await person.backend.post('people/ana/no-email');
  await isAsked(person, 'account-wizard');
  await goesOn(person, 'What’s your full legal name?', 'name');
  await person.types('Email address', 'ana.rivera@example.com');
  await goesOn(person, 'What’s your email address?', 'email');
  await provesNumber(person);
  await scansId(person);
  await goesOn(person, 'confirm or edit your address', 'address');
  await namesContact(person, 'emergency-contact');
  await person.sees('Upload front');
  await person.picture('insurance');
  await person.presses(/^Back/);
  await person.sees('The record is now in the name of');
  await person.picture('done');
}

/** The child's name is asked for, and the parent's ID. */
async function scansForChild(person: Person): Promise<void> {
  await isAsked(person, 'account-wizard-scan', { memberId: 'leo' });
  await person.sees('What’s Leo’s full legal name?');
  await person.types('Legal first name', 'Leonard');
  await goesOn(person, 'What’s Leo’s full legal name?', 'child-name');
  await person.sees('What’s your mobile number?');
  await person.presses('Next');
  await scansId(person);
  await goesOn(person, 'What’s your full legal name?', 'details');
  await person.sees('confirm or edit your address');
  await person.presses('Next');
  await holdsToCamera(person, FACE);
  await takesSelfie(person);
  await person.sees('The record is now in the name of Leonard Rivera.');
  await person.picture('done');
}

/**
 * In a child's chat, with steps that the server chooses. An ID that can't be scanned is photographed, and the address
 * typed. Later the parent's number is asked for, and the ID again, as the server says.
 */
async function provesIdentity(person: Person): Promise<void> {
  const chatId = await isAsked(person, 'account-identity-email', { memberId: 'leo' });
  await goesOn(person, 'What’s Leo’s full legal name?', 'child-name');
  await goesOn(person, 'What’s your email address?', 'email');
  await person.sees('Have your photo ID at hand');
  await person.picture('photo-id');
  await person.presses('Why is this needed?');
  await person.sees('The law requires clinicians');
  await person.picture('why');
  await person.presses('Got it');
  await holdsToCamera(person, await specimen(person, 'front', 'of=ana'));
  await person.presses('Open the camera');
  await person.presses(/^Back/);
  await person.sees('Place the card inside the frame');
  await photographs(person, 'Can you read your name', 'photo-id');
  await goesOn(person, 'What’s your full legal name?', 'details');
  await person.sees('What’s your address?');
  await person.presses('Next');
  await person.picture('address-incomplete');
  await person.types('Street', '12 Harbor St');
  await person.types('ZIP code', '02110');
  await person.types('City', 'Boston');
  await person.page.getByRole('button', { name: 'State', exact: true }).click();
  await person.page.getByTestId('wheelpicker-submit').click();
  await person.picture('address-typed');
  await person.presses('Next');
  await person.sees('Take a selfie');
  await person.presses(/^Back/);
  await person.sees('What’s your address?');
  await person.presses('Next');
  await takesSelfie(person);
  await person.sees('The record is now in the name of Leo Rivera.');

  await person.backend.post(`clinician/${chatId}/send/account-identity-phone`);
  await person.page.getByRole('button', { name: 'Go on' }).last().click();
  await person.sees('What’s Leo’s full legal name?');
  await person.presses('Next');
  await provesNumber(person);
  await person.sees('Have your photo ID at hand');
}

/** Single photos. After that of the ID, partners' editions ask for a contact and the insurance, which is on file here. */
async function sendsPhotos(person: Person): Promise<void> {
  await person.backend.post('people/ana/insured');
  await holdsToCamera(person, FACE);
  const chatId = await isAsked(person, 'selfie');
  await photographs(person, 'Is your whole face in the picture', 'selfie');
  await person.sees('The record is now in the name of');
  await person.backend.post(`clinician/${chatId}/send/photo-id`);
  await person.page.getByRole('button', { name: 'Go on' }).last().click();
  await photographs(person, 'Can you read your name', 'photo-id');
  await person.sees('Add an emergency contact');
  await person.picture('emergency-contact');
  await person.presses('Skip for now');
  await person.sees('Insurance and member ID');
  await person.picture('insurance-on-file');
  await person.presses('Continue');
  await person.sees('You’re covered');
  await person.presses('Continue');
  await person.page.getByText('The record is now in the name of').nth(1).waitFor();
  await person.picture('done');
}

async function approvesProfile(person: Person): Promise<void> {
  await isAsked(person, 'profile-approval');
  await person.sees('Your clinician relies on it');
  await person.picture('profile');
  await person.presses('Approve');
  await person.sees('The record is now in the name of');
}

export const accountWizardJourneys: Journey[] = [
  { name: 'account-wizard', walk: completesAccount },
  { name: 'account-wizard-child-scan', walk: rightToLeft(scansForChild) },
  { name: 'account-wizard-chosen-steps', edition: 'pravel', walk: provesIdentity },
  { name: 'account-photos', edition: 'wendril', walk: sendsPhotos },
  { name: 'account-profile-approval', walk: approvesProfile },
];
