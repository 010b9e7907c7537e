import { render } from '@testing-library/react-native';
import { fakeDateTimePicker } from '#/platform/src/date-time-picker/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { Themed } from '../test/themed';
import { ZelkDateTimePicker } from './zelk-date-time-picker';

afterEach(() => fakeDevice.reset());

test.each(['ios', 'android'] as const)('the picker of %s keeps to its bounds', (os) => {
  fakeDevice.become({ os });
  const bounds = { minimumDate: new Date(2024, 0, 1), maximumDate: new Date(2024, 11, 31) };
  render(<ZelkDateTimePicker showPicker date={new Date(2024, 2, 5)} onChange={() => {}} {...bounds} />, {
    wrapper: Themed,
  });
  expect(fakeDateTimePicker.shown).toMatchObject(bounds);
});
