/**
 * Names the button types; the values, not the keys, index the table of label looks.
 */
export const ButtonType = {
  Primary: 'primary',
  Secondary: 'secondary',
  Inline: 'inline',
  Footerheader: 'footerheader',
  Bold: 'bold',
  Attribute: 'attribute',
  Label: 'label',
  chatItemCta: 'chatItemCta',
  Time: 'time',
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];
