import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeCamera } from '#/platform/src/camera/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { flowManager } from '#/vadaderovuz/src/flow-manager';
import { specimenBarcode } from '../../../local-backend/src/services/assets/specimen-licence';

const onDone = jest.fn();
beforeEach(() => jest.clearAllMocks());

/** As every road back does it: the chat opens the registration anew. */
const opensAgain = (chatId = 'chat-of-ben') =>
  settle(() => NavService.navigate(Routes.PreVisitPrep, { chatId, onDone }));

async function comesBack(chatId?: string): Promise<void> {
  await press(screen.getByLabelText('Close'));
  await opensAgain(chatId);
}

const type = (label: string | RegExp, text: string) =>
  settle(() => fireEvent.changeText(screen.getByLabelText(label), text));

async function scansId(): Promise<void> {
  await press(await screen.findByText('Scan front'));
  await screen.findByTestId('camera');
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('front'));
  await press(screen.getByTestId('take_picture_button'));
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('back'));
  await settle(() => fakeCamera.shown?.onBarcode?.(specimenBarcode()));
  await screen.findByText('Change image');
}

async function photographs(opener: string): Promise<void> {
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a photo'));
  await press(screen.getByText(opener));
  await press(await screen.findByTestId('take_picture_button'));
}

const HOME = {
  personMailingStreet: '1 A St',
  personMailingCity: 'Boston',
  personMailingState: 'MA',
  personMailingPostalCode: '02110',
};

async function registers(birthDate = '1990-04-23'): Promise<void> {
  await logIn('ben');
  await patientService.updateUserPatientProfile({ ...HOME, personBirthdate: birthDate });
  await renderRoute(Routes.PreVisitPrep, { chatId: 'chat-of-ben', onDone });
  await press(await screen.findByText('Continue'));
}

/** What leads the member to a step, and what shows that they are there again after they have left. */
const steps: Array<[step: string, does: () => Promise<unknown>, isThere: () => unknown]> = [
  ['the scan', scansId, () => screen.findByText('Scan both sides of your photo ID')],
  [
    'the selfie',
    async () => {
      await scansId();
      await press(screen.getByText('Continue'));
      await screen.findByDisplayValue('SAMPLE');
    },
    () => screen.findByText('Take a selfie to verify identity'),
  ],
  [
    'the details, where the name is no longer that of the ID',
    async () => {
      await photographs('Take a selfie');
      await press(await screen.findByText('Continue'));
    },
    async () => {
      await screen.findByText('Please check that your name is as on your ID.');
      await type('Last name', ' O’Neill ');
    },
  ],
  [
    'the contact',
    async () => {
      await type(/^Social Security Number/, '123-45-6789');
      await press(screen.getByText('Continue'));
      await type('Full name', 'Rosa Lind');
    },
    async () => {
      await screen.findByText('Add an emergency contact');
      expect(screen.queryByDisplayValue('Rosa Lind')).toBeNull();
    },
  ],
  ['the pharmacy', () => press(screen.getByText(/^Skip/)), () => screen.findByText('Skip for now')],
  ['the insurance', () => press(screen.getByText('Skip for now')), () => screen.findByText('Confirm your card')],
  [
    'what it covers',
    async () => {
      await photographs('Upload front');
      await photographs('Upload back');
      await press(screen.getByText('Continue'));
      await type('Member ID', 'HH 1');
      await type('Insurance', 'Harbor Health');
      await press(screen.getByText('Harbor Health'));
      await press(screen.getByText('Continue'));
    },
    // First it is shown what is on file.
    async () => screen.queryByText('You’re covered') ?? press(await screen.findByText('Continue')),
  ],
  [
    'more about them',
    () => press(screen.getByText('Continue')),
    () => screen.findByText('Tell us more about yourself'),
  ],
];

test('whoever leaves the registration goes on at the step that is not done', async () => {
  await registers();
  for (const [, does, isThere] of steps) {
    await does();
    await comesBack();
    await isThere();
  }
  await press(screen.getByText('Continue'));
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(backend.requests('POST /patient/patient/v1/identifiers')).toHaveLength(1);
  const details = backend.requests('PATCH /patient/patient/v1').map(({ body }) => Object(body));
  expect(details.find(({ lastName }) => lastName)).toMatchObject({
    lastName: "O'Neill",
    personBirthdate: '1990-04-23',
  });
});

test('an ID of another age sends the member back once, and is not scanned again in this chat or the next', async () => {
  await registers('1979-11-23');
  await scansId();
  await press(screen.getByText('Continue'));
  await press(await screen.findByText('Restart visit intake'));
  // Here the home tab isn't the first screen, to which the press would lead back.
  await opensAgain();
  await comesBack();
  await screen.findByText('Take a selfie to verify identity');
  await comesBack('next-chat-of-ben');
  await press(await screen.findByText('Continue'));
  expect(await screen.findByText('Take a selfie to verify identity')).toBeOnTheScreen();
});

test('without insurance, or with none that counts, the registration ends well, also after a lost connection', async () => {
  await logIn('ben');
  const { id, order } = await flowManager.startFlow('chat-of-ben');
  const done = order.slice(0, order.indexOf('insurance')).map((name): [string, true] => [name, true]);
  await flowManager.updateFlowById(id, Object.fromEntries(done));
  await renderRoute(Routes.PreVisitPrep, { chatId: 'chat-of-ben', onDone });
  backend.fail('PATCH /flow-manager/flow/intake/*', 'offline', { times: 1 });
  const goOn = await screen.findByText('Continue without insurance');
  await press(goOn);
  expect(onDone).not.toHaveBeenCalled();
  await settle(() => handleHardwareBack());
  await press(screen.getByText('Continue without insurance'));
  await screen.findByText('Tell us more about yourself');
  await press(screen.getByText('Continue'));
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('without a camera a selfie is chosen from the phone’s pictures, under one header', async () => {
  await registers();
  await scansId();
  await press(screen.getByText('Continue'));
  await type(/^Social Security Number/, '123-45-6789');
  await press(await screen.findByText('Continue'));
  fakeCamera.permission = 'denied';
  await press(await screen.findByText('Take a selfie'));
  expect(screen.getAllByLabelText('Back')).toHaveLength(1);
  await press(screen.getByText('Choose a picture'));
  expect(await screen.findByLabelText(/^Your selfie/)).toBeOnTheScreen();
});
