/*
 * Draws the banner for five start times and checks its text, its button and that a press hands
 * over the visit's id. The times are relative to the moment of the run.
 */
import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '#/testing/src/render';
import { dayjs } from '#/utils/src/dates/dayjs';
import type { Appointment } from '#/wire/src/visits';
import { IntakeFollowUpBanner } from './intake-follow-up-banner';

// Tomorrow is built as the start of today plus 36 hours, about noon of the next day, so it stays
// tomorrow at whatever hour the tests run.
test.each([
  ['that was missed yesterday', dayjs().subtract(1, 'day'), 'Your visit’s time has passed', 'View'],
  ['now', dayjs(), /scheduled for today - \w+day/, 'View'],
  ['tomorrow', dayjs().startOf('day').add(36, 'hour'), /scheduled for tomorrow - \w+day/, 'Pre check-in'],
  ['in three days', dayjs().add(3, 'day'), /scheduled for \w+day, \w+ \d+ at \d+:\d\d [AP]M/, 'Pre check-in'],
  ['in ten days', dayjs().add(10, 'day'), /scheduled for \w+day, /, 'View'],
])('a follow-up visit %s', async (_, start, text, button) => {
  const slot = { resourceType: 'Slot', start: start.toISOString() };
  // The round trip through JSON yields an untyped value, which lets this partial visit pass as an
  // Appointment.
  const appointment: Appointment = JSON.parse(JSON.stringify({ id: 'visit', contained: [slot] }));
  const open = jest.fn();
  await renderScreen(<IntakeFollowUpBanner appointment={appointment} onPress={open} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
  await press(screen.getByText(button));
  expect(open).toHaveBeenCalledWith('visit');
});
