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

/** The system's own alert box. */
export interface Alerts {
  alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void;
}
