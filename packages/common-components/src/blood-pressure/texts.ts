/*
 * Supplies the wording of the blood-pressure form and the choices for body site and body position.
 * Every text goes through `text`, which asks the content service at the time of the call, so
 * nothing is cached here. The two choice getters pair the app's own list with the options of the
 * message, and `offered` decides which of them is shown.
 */
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import type { BloodPressureData, MeasurementOption } from '#/wire/src/messages/blood-pressure';
import { BodyPositions, BodySites } from '#/wire/src/profile';

/**
 * `key` identifies the choice and `label` is what is displayed. For server options the key is the
 * option's id, by which `getAnswerData` finds the option again, so a label can't stand in for it.
 */
export interface Choice {
  key: string;
  label: string;
}

export function getBPContent() {
  // The three range texts repeat the limits of `isPulseValid`, `isSystolicValid` and
  // `isDiastolicValid` as plain words. Nothing ties them together, so a changed limit has to be
  // changed here as well. Entries without a second argument have the empty string as their
  // default.
  return {
    CONTENT_TITLE: text('blood.pressure.title', 'Blood Pressure'),
    CONTENT_DATE: text('blood.pressure.effective.date', 'Date'),
    CONTENT_TIME: text('blood.pressure.effective.time', 'Time'),
    CONTENT_SYSTOLIC: text('blood.pressure.systolic'),
    CONTENT_DIASTOLIC: text('blood.pressure.diastolic'),
    CONTENT_BODY_POSITION_TITLE: text('blood.pressure.body.position.title', 'Body position'),
    CONTENT_BODY_POSITION_DESCRIPTION: text(
      'blood.pressure.body.position.description',
      'For best accuracy, measure BP while seated.',
    ),
    CONTENT_BODY_SITE_TITLE: text('blood.pressure.body.site.title', 'Cuff position on arm'),
    CONTENT_BODY_SITE_DESCRIPTION: text(
      'blood.pressure.body.site.description',
      'For best accuracy, place device on upper arm.',
    ),
    CONTENT_PULSE: text('blood.pressure.pulse', 'Pulse (bpm)'),
    CONTENT_OPTIONAL: text('blood.pressure.optional', 'optional'),
    CONTENT_MMHG: text('blood.pressure.mmhg', 'mmHg'),
    CONTENT_SAVE_CLOSE: text('blood.pressure.submit', 'Save and close'),
    CONTENT_SAVE_ADD_NEW: text('blood.pressure.submit.add.new', 'Save and add new'),
    CONTENT_SUBMIT_SUCCESS: text('blood.pressure.submit.success', 'Save!'),
    CONTENT_SUBMIT_ERROR: text('blood.pressure.submit.error', 'Error saving. Refresh and submit again.'),
    CONTENT_DATE_ERROR: text('blood.pressure.effective.date.error', 'Format as MM/DD/YYYY'),
    CONTENT_TIME_ERROR: text('blood.pressure.effective.time.error', 'Format as HH:MM pm'),
    CONTENT_FUTURE_ERROR: text('blood.pressure.effective.future.error'),
    CONTENT_CROSSED_ERROR: text('blood.pressure.crossed.error'),
    CONTENT_MISSING_ERROR: text('blood.pressure.missing.error'),
    CONTENT_CHOICE_ERROR: text('blood.pressure.choice.error'),
    CONTENT_PULSE_ERROR: text('blood.pressure.pulse.error', 'Valid range: 40-480 bpm'),
    CONTENT_SYSTOLIC_ERROR: text('blood.pressure.systolic.error', 'Valid range: 40-260 mmHg'),
    CONTENT_DIASTOLIC_ERROR: text('blood.pressure.diastolic.error', 'Valid range: 30-150 mmHg'),
  };
}

export function getBodySites(data?: BloodPressureData): Choice[] {
  // Options count only in a message of the second form; for any other message, or without data,
  // `offered` gets undefined and returns the app's list.
  return offered(data?.isV2 ? data.options?.bodySite?.enum : undefined, [
    { key: BodySites.UPPER_LEFT, label: text('blood.pressure.body.site.upper.left', 'Upper left') },
    { key: BodySites.UPPER_RIGHT, label: text('blood.pressure.body.site.upper.right', 'Upper right') },
    { key: BodySites.LOWER_LEFT, label: text('blood.pressure.body.site.lower.left', 'Lower left') },
    { key: BodySites.LOWER_RIGHT, label: text('blood.pressure.body.site.lower.right', 'Lower right') },
  ]);
}

export function getBodyPositions(data?: BloodPressureData): Choice[] {
  // The own labels are looked up even when the server sent options, since they can fill in for a
  // missing `display`.
  return offered(data?.isV2 ? data.options?.bodyPosition?.enum : undefined, [
    { key: BodyPositions.LYING_DOWN, label: text('blood.pressure.body.position.laying.down', 'Lying down') },
    { key: BodyPositions.SITTING, label: text('blood.pressure.body.position.sitting', 'Sitting') },
    { key: BodyPositions.STANDING_UP, label: text('blood.pressure.body.position.standing.up', 'Standing up') },
  ]);
}

/** The server's options where it sent some, else the app's own. */
function offered(options: MeasurementOption[] | undefined, own: Choice[]): Choice[] {
  // An empty list is treated like none, so the member is not left without a choice.
  if (!options?.length) return own;
  // The server decides which choices there are and in what order. An empty `display` falls back to
  // the own label of the same key, and an id the app doesn't know is shown as it is: the id of
  // `BodyPositions.SITTING` without a display gets the own label for sitting, an unknown "x" gets
  // "x".
  return options.map(({ id, display }) => ({
    key: id,
    label: display || own.find(({ key }) => key === id)?.label || id,
  }));
}

function text(key: TextKey, defaultText = ''): string {
  return Container.getInstance(Ids.Content).getString(key, defaultText);
}
