import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeCamera } from '#/platform/src/camera/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakePhotoLibrary } from '#/platform/src/photo-library/fake';
import { Container } from '#/services/src/container';
import type { ImageWizardOptions } from '#/services/src/contracts/image-wizard';
import { Ids } from '#/services/src/ids';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { PhotoReviewAndUpload } from './photo-review-and-upload';
import { PhotoTake } from './photo-take/photo-take';

const SIGN = 'POST /main/photos/sign';
const PUT = 'PUT /zelk-uploads/*';

const onDone = jest.fn();
const onCancel = jest.fn();

beforeEach(async () => {
  jest.clearAllMocks();
  await logIn('ana');
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a photo'));
});

async function launch(options: ImageWizardOptions = {}) {
  await renderScreen(null);
  await settle(() => Container.getInstance(Ids.ImageWizard).wizardCallback({ onDone, onCancel, ...options }));
}

const shoot = async () => {
  await screen.findByTestId('camera');
  await press(screen.getByTestId('take_picture_button'));
};
const openScreens = () => NavService.getState()?.routes.map(({ name }) => name);
const hasFile = () => fakeFiles.contents.has(fakeCamera.photo.path);

test('two quick presses upload one photo, close the camera and leave no file', async () => {
  await launch();
  await screen.findByTestId('camera');
  const shutter = screen.getByTestId('take_picture_button');
  await settle(() => [fireEvent.press(shutter), fireEvent.press(shutter)]);
  expect(backend.requests(SIGN).map(({ body }) => body)).toEqual([{ mime_type: 'image/jpeg' }]);
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(await (await fetch(onDone.mock.calls[0][0].signedUrl)).text()).toBe('a photo');
  expect([openScreens(), hasFile()]).toEqual([[TEST_ROUTE], false]);
});

test('a failed upload is tried again with the same photo; given up, the camera stays', async () => {
  backend.fail(PUT, 503, { times: 2 });
  await launch();
  await shoot();
  await settle(() => fakeAlerts.press('Cancel'));
  expect([onDone.mock.calls, hasFile()]).toEqual([[], true]);
  await shoot();
  await settle(() => fakeAlerts.press('Try again'));
  expect([onDone.mock.calls.length, hasFile(), openScreens()]).toEqual([1, false, [TEST_ROUTE]]);
});

test('a kind of file that the backend refuses is explained, with no other try', async () => {
  backend.fail(SIGN, 400, { body: { error: 'Unsupported file type' } });
  await launch({ type: 'gallery' });
  await press(await screen.findByText('Send'));
  expect(fakeAlerts.open).toMatchObject([{ message: expect.stringContaining('JPEG'), buttons: [{ text: 'Ok' }] }]);
});

test('a photo that is stored is sent, however large it is', async () => {
  backend.fail(PUT, 200, { body: { size: 30_000_000 } });
  await launch();
  await shoot();
  expect([onDone.mock.calls.length, fakeAlerts.open]).toEqual([1, []]);
});

test('who goes back during the upload sends nothing, and no other screen closes', async () => {
  const release = backend.hold(SIGN);
  await launch();
  await shoot();
  await press(screen.getByTestId('camera_back_button'));
  await settle(() => Container.getInstance(Ids.ImageWizard).wizardCallback({ type: 'gallery' }));
  await release();
  await settle();
  expect([onDone.mock.calls.length, onCancel.mock.calls.length, openScreens()?.length]).toEqual([0, 1, 2]);
});

test('a photo that is on its way when a link leads elsewhere is sent all the same', async () => {
  const release = backend.hold(SIGN);
  await launch();
  await shoot();
  await settle(() => NavService.navigateByName(TEST_ROUTE));
  await release();
  await settle();
  expect([onDone.mock.calls.length, openScreens()]).toEqual([1, [TEST_ROUTE]]);
});

test('a review uploads only on confirming, and another photo starts on the side that was asked for', async () => {
  await launch({ showPhotoReviewComponent: true, cameraSide: 'front', picturePrefix: 'rash' });
  await press(await screen.findByLabelText('Switch camera'));
  await shoot();
  await press(screen.getByText('Take another photo'));
  expect([fakeCamera.shown?.position, backend.requests(SIGN), hasFile()]).toEqual(['front', [], false]);
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a better photo'));
  await shoot();
  await press(screen.getByText('Use this photo'));
  expect(onDone.mock.calls).toEqual([[{ signedUrl: expect.stringContaining('/rash-') }]]);
});

test('a wizard stores the upload without its bytes, and goes on only after the try that worked', async () => {
  const onPhotoUploaded = jest.fn();
  const goToNextStep = jest.fn();
  const photo = { base64: 'cGhvdG8=', uri: 'file:///a.png', path: 'file:///a.png' };
  await renderScreen(<PhotoReviewAndUpload pictureData={photo} {...{ onPhotoUploaded, goToNextStep, onDone }} />);
  await press(screen.getByTestId('review_picture_button'));
  expect(backend.requests(SIGN)).toEqual([]);

  backend.fail(PUT, 503, { times: 1 });
  const onResult = jest.fn();
  await settle(() => void goToNextStep.mock.calls[0][1].handleDone(photo, false).then(onResult));
  await settle(() => fakeAlerts.press('Try again'));
  const [googleData] = onResult.mock.calls[0];
  expect(googleData).toEqual({ download_url: expect.any(String), id: expect.any(String) });
  expect(onPhotoUploaded.mock.calls).toEqual([[{ path: photo.path, type: 'image/png', googleData }]]);
  expect(onDone).not.toHaveBeenCalled();
});

test('a camera inside another screen hands over what is taken or picked, and uploads nothing', async () => {
  await renderScreen(<PhotoTake showGallery withCenterMarker onDone={onDone} />);
  await shoot();
  await press(screen.getByLabelText('Choose a picture'));
  expect(onDone.mock.calls).toMatchObject([[{ base64: btoa('a photo') }], [{ base64: 'cGhvdG8=' }]]);
  expect([backend.requests(SIGN), screen.queryByLabelText(/Flash/)]).toEqual([[], null]);
});

test('a picture that can’t be read is said to be so', async () => {
  fakePhotoLibrary.error = new Error('no picture');
  await renderScreen(<PhotoTake showGallery onDone={onDone} />);
  await screen.findByTestId('camera');
  await press(screen.getByLabelText('Choose a picture'));
  expect([onDone.mock.calls, fakeAlerts.open.length]).toEqual([[], 1]);
});

test('a photo that arrives after the camera was left is removed, and not handed over', async () => {
  await renderScreen(<PhotoTake onDone={onDone} />);
  await screen.findByTestId('camera');
  fireEvent.press(screen.getByTestId('take_picture_button'));
  screen.unmount();
  await settle();
  expect([onDone.mock.calls, hasFile()]).toEqual([[], false]);
});

test('a picture that the library hands over after the camera was left leads nowhere', async () => {
  await renderScreen(<PhotoTake showGallery onDone={onDone} />);
  await screen.findByTestId('camera');
  fireEvent.press(screen.getByLabelText('Choose a picture'));
  screen.unmount();
  await settle();
  expect(onDone).not.toHaveBeenCalled();
});

test('a refused camera leads to the settings, or back', async () => {
  fakeCamera.permission = 'denied';
  await launch();
  await press(await screen.findByText('Open settings'));
  await press(screen.getByLabelText('Back'));
  expect([fakeLinks.settingsOpened, onCancel.mock.calls.length, openScreens()]).toEqual([1, 1, [TEST_ROUTE]]);
});

test.each([
  ['closed', { photo: undefined }, 0],
  ['failing', { error: new Error('no access') }, 1],
])('a library that is %s at once closes the wizard', async (_, library, alerts) => {
  Object.assign(fakePhotoLibrary, library);
  await launch({ type: 'gallery' });
  expect([openScreens(), fakeAlerts.open.length, onCancel.mock.calls]).toEqual([[TEST_ROUTE], alerts, []]);
});

test('the screen is busy while a large photo is read', async () => {
  const { photo } = fakePhotoLibrary;
  let read = () => {};
  fakePhotoLibrary.photo = new Promise((resolve) => {
    read = () => photo && resolve(photo);
  });
  await launch({ type: 'gallery' });
  await screen.findByTestId('activity');
  await settle(() => read());
  await screen.findByText('Send');
  expect(screen.queryByTestId('activity')).toBeNull();
});

test('a library that is closed the second time keeps the first picture', async () => {
  await launch({ type: 'gallery' });
  await screen.findByText('Send');
  fakePhotoLibrary.photo = undefined;
  await press(screen.getByText('Choose another'));
  await press(screen.getByText('Send'));
  expect(onDone).toHaveBeenCalledTimes(1);
});
