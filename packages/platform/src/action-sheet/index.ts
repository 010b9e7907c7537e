import { alerts } from '../alerts';
import type { ActionSheet } from './types';

/** A browser has none, so an alert offers the same. */
export const actionSheet: ActionSheet = {
  show: (options, cancelIndex, onChoose) =>
    alerts.alert(
      '',
      undefined,
      options.map((text, index) => ({
        text,
        style: index === cancelIndex ? 'cancel' : 'default',
        onPress: () => onChoose(index),
      })),
    ),
};
