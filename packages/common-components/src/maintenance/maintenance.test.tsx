import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeAppCode } from '#/platform/src/app-code/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { configuration } from '#/utils/src/configuration/configuration';
import { dayjs } from '#/utils/src/dates/dayjs';
import { Themed } from '#/zelkui/src/test/themed';
import { Maintenance } from './maintenance';
import { UpdateZelk } from './update-zelk';

const inLocalTime = (time: string) => dayjs(time).format('DD MMMM HH:mm');

test('says from when to when as soon as both flags hold dates', () => {
  provideContent({
    'system.maintenance.screen': '{{startDate}} to {{endDate}}',
    'system.maintenance.screen.fallback': 'Back soon',
  });
  render(<Maintenance />, { wrapper: Themed });
  act(() => fakeFeatureFlagClient.set('system-maintenance-screen-start-date', '2024-03-05 12:00'));
  screen.getByText('Back soon');
  act(() => fakeFeatureFlagClient.set('system-maintenance-screen-end-date', '2024-03-05T18:00:00+02:00'));
  screen.getByText(`${inLocalTime('2024-03-05T12:00:00Z')} to ${inLocalTime('2024-03-05T16:00:00Z')}`);
});

test.each([
  ['ios', { opened: ['https://store.invalid'], reloads: 0 }],
  ['web', { opened: [], reloads: 1 }],
] as const)('on %s the newer version is where that system has it', (os, expected) => {
  fakeLinks.reset();
  fakeDevice.become({ os });
  provideContent();
  configuration.set('ZELK_APPSTORE_URL', 'https://store.invalid');
  render(<UpdateZelk />, { wrapper: Themed });
  fireEvent.press(screen.getByText('common.updatezelk'));
  expect({ opened: fakeLinks.opened, reloads: fakeAppCode.reloads }).toEqual(expected);
});
