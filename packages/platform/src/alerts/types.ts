export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  /** Whether Android's back key or a tap outside closes the alert; `onDismiss` then runs. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** Font families and colours, as CSS takes them. */
export type AlertLook = Record<'font' | 'boldFont' | 'text' | 'accent' | 'onAccent' | 'danger', string | undefined>;

/** The system's own alert box. */
export interface Alerts {
  alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void;
  /**
   * The back key, with which a phone deals itself. Closes the topmost alert by its cancel button or its only one; an alert
   * with a real choice stays. Whether there was any: the screen below is not left then.
   */
  goBack(): boolean;
  /** The same for all that are open: their screen is about to go. */
  leave(): void;
  /** Only a browser's alerts take a look; a phone's keep the system's. */
  setLook(look: AlertLook): void;
}
