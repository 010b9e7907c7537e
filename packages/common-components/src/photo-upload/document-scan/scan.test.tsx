import { screen } from '@testing-library/react-native';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeBarcodes } from '#/platform/src/barcodes/fake';
import { fakeCamera } from '#/platform/src/camera/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { logIn } from '#/testing/src/app';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { specimenBarcode } from '../../../../../local-backend/src/services/assets/specimen-licence';
import { scan } from './scan';

async function startScan(options?: { scanBothSides: boolean }) {
  await logIn('ana');
  await renderScreen(null);
  const onResult = jest.fn();
  await settle(() => void scan(options).then(onResult));
  return onResult;
}

const shows = (side: string) => fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from(side));

test.each([
  [false, undefined],
  [true, btoa('back')],
])('the front and then the barcode make one record; both sides: %s', async (scanBothSides, backImage) => {
  const onResult = await startScan({ scanBothSides });
  await screen.findByTestId('camera');
  shows('front');
  await press(screen.getByTestId('take_picture_button'));
  shows('back');
  await settle(() => fakeCamera.shown?.onBarcode?.('a boarding pass'));
  expect(onResult).not.toHaveBeenCalled();
  await settle(() => fakeCamera.shown?.onBarcode?.(specimenBarcode()));
  const [record] = onResult.mock.calls[0];
  expect([record.lastName, record.image, record.backImage]).toEqual(['SAMPLE', btoa('front'), backImage]);
  expect(screen.queryByTestId('camera')).toBeNull();
});

test('a scan that is left gives nothing', async () => {
  const onResult = await startScan();
  await screen.findByTestId('camera');
  await settle(() => handleHardwareBack());
  expect(onResult.mock.calls).toEqual([[undefined]]);
});

test('a reader that does not start gives an empty record', async () => {
  fakeBarcodes.error = new Error('no reader');
  expect((await startScan()).mock.calls).toEqual([[{}]]);
});
