/*
 * Draws the button of one lab order; label and press both come from lab-actions, where each looks
 * first for a results file, so they agree.
 */
import type { LabOrderRecord } from '#/wire/src/care-plan';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { followLab, getLabActionButtonTitle } from './lab-actions';

/** To the results, or else to the laboratory. */
export function LabActionButton({ lab }: { lab: LabOrderRecord }) {
  return (
    <ZelkButton title={getLabActionButtonTitle(lab)} variant={ButtonVariant.Outlined} onPress={() => followLab(lab)} />
  );
}
