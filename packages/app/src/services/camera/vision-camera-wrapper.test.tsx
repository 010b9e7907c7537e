import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { cameraPermission, fakeCamera } from '#/platform/src/camera/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import type { CameraComponentHandle } from '#/services/src/contracts/camera';
import { VisionCameraWrapper } from './vision-camera-wrapper';

afterEach(() => {
  fakeCamera.reset();
  fakeDevice.reset();
  fakeFiles.reset();
  fakeAppState.reset();
});

async function openCamera() {
  const ref = createRef<CameraComponentHandle>();
  const onRefused = jest.fn();
  render(<VisionCameraWrapper ref={ref} cameraPosition="back" unauthorizedCallBack={onRefused} />);
  await act(async () => {});
  return { takePicture: async () => ref.current?.takePicture(), onRefused };
}

test('the camera takes photos, and is off while the app is behind others', async () => {
  const { takePicture } = await openCamera();
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a photo'));
  const picture = await takePicture();
  expect(picture).toMatchObject(fakeCamera.photo);
  await picture?.onDone();
  expect(fakeFiles.contents.size).toBe(0);

  act(() => fakeAppState.change('background'));
  expect(fakeCamera.shown).toMatchObject({ isActive: false, position: 'back', flash: 'auto' });
  act(() => fakeAppState.change('active'));
  expect(fakeCamera.shown?.isActive).toBe(true);
});

test('without permission there is no camera, and the screen around it learns why', async () => {
  fakeCamera.permission = 'denied';
  const { takePicture, onRefused } = await openCamera();
  expect(screen.queryByTestId('camera')).toBeNull();
  expect(onRefused).toHaveBeenCalledTimes(1);
  await expect(takePicture()).rejects.toThrow('no ref');
});

test('a permission that can’t be asked for counts as refused, so that no black screen stays', async () => {
  jest.spyOn(cameraPermission, 'request').mockRejectedValueOnce(new Error('no camera'));
  expect((await openCamera()).onRefused).toHaveBeenCalledTimes(1);
});

test('an emulator takes the same picture each time', async () => {
  fakeDevice.become({ isEmulator: true });
  const { takePicture } = await openCamera();
  const picture = await takePicture();
  expect(picture).toMatchObject({ width: 400, height: 400 });
  const jpeg = fakeFiles.contents.get(picture?.path ?? '');
  expect(jpeg?.subarray(0, 3).toString('hex')).toBe('ffd8ff');
  await picture?.onDone();
  expect(fakeFiles.contents.size).toBe(0);
});
