export const ButtonVariant = {
  Contained: 'contained',
  Ghost: 'ghost',
  Outlined: 'outlined',
  Rounded: 'rounded',
  BlueText: 'blue_text',
  BlueTextButton: 'blue_text_button',
  Underlined: 'underlined',
  Text: 'text',
} as const;
export type ButtonVariant = (typeof ButtonVariant)[keyof typeof ButtonVariant];
