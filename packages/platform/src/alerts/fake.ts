import type { AlertButton, AlertOptions, Alerts } from './types';

interface ShownAlert {
  title: string;
  message: string | undefined;
  buttons: AlertButton[];
  options: AlertOptions;
}

export const fakeAlerts = {
  /** Alerts that nobody has answered yet, the topmost last. */
  open: [] as ShownAlert[],
  /** Answers the topmost alert. */
  press(text: string) {
    const shown = fakeAlerts.open.at(-1);
    const button = shown?.buttons.find((candidate) => candidate.text === text);
    if (!button) throw new Error(`No open alert has a button "${text}"`);
    fakeAlerts.open.pop();
    button.onPress?.();
  },
  /** Android's back key; does nothing to an alert that has to be answered. */
  dismiss() {
    const shown = fakeAlerts.open.at(-1);
    if (!shown?.options.cancelable) return;
    fakeAlerts.open.pop();
    shown.options.onDismiss?.();
  },
  reset() {
    fakeAlerts.open = [];
  },
};

export const alerts: Alerts = {
  alert(title, message, buttons = [{ text: 'OK' }], options = {}) {
    fakeAlerts.open.push({ title, message, buttons, options });
  },
  goBack: () => false,
  leave() {},
  setLook() {},
};
