/*
 * Drives the picker and the toast together, and checks the shared member state, the visible texts
 * and the tracked events after a press.
 */
import { screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { logIn, trackedEvents } from '#/testing/src/app';
import { press, renderScreen } from '#/testing/src/render';
import { memberProvider } from '#/utils/src/members/member-provider';
import { ProfilePicker } from './profile-picker';
import { renderToast } from './render-toast';

/**
 * Opens the list by pressing the label, so a test must have logged in as Ana first.
 */
async function openPicker(): Promise<void> {
  await renderScreen(
    <View>
      <ProfilePicker titleContentfulKey="profile.picker.home.placeholder.name" />
      {renderToast()}
    </View>,
  );
  await press(screen.getByText('Hi Ana'));
}

test('choosing a child makes the child active, and says so', async () => {
  // The toast defaults to off, so it has to be switched on before rendering.
  fakeFeatureFlagClient.set('enable-profile-picker-toast', true);
  await logIn('ana');
  await openPicker();
  expect(screen.getByRole('radio', { name: /Main profile/ })).toBeChecked();

  await press(screen.getByRole('radio', { name: /7 y\.o \| Male/ }));

  expect(memberProvider.getPatientId()).toBe('leo');
  expect(screen.getByText('Hi Leo')).toBeOnTheScreen();
  expect(screen.getByText(/^Switched to Leo/)).toBeOnTheScreen();
  expect(screen.queryByRole('radio')).toBeNull();
  // The event names Ana, not Leo, because the press is tracked before the switch.
  expect(trackedEvents()).toContainEqual(
    expect.objectContaining({ button_name: 'switch_profile', member_id: 'ana-member' }),
  );
});

test('the row that adds a child switches nobody', async () => {
  await logIn('ana');
  await openPicker();
  await press(screen.getByText('Add a child'));
  expect(memberProvider.isActiveMainMember).toBe(true);
  expect(screen.queryByRole('radio')).toBeNull();
});
