import { Color, type ColorName } from '../color';
import type { ButtonVariant } from './button-variant';

/** A colour of an enabled button, then that of a disabled one. */
type ByState = readonly [enabled: ColorName, disabled: ColorName];

interface VariantLook {
  background?: ByState;
  border?: ByState;
  borderRadius?: number;
  padding: { paddingVertical: number; paddingHorizontal: number };
  label: ByState;
  underline?: boolean;
}

const roomy = { paddingVertical: 14, paddingHorizontal: 16 };
const none = { paddingVertical: 0, paddingHorizontal: 0 };

const plain: VariantLook = { padding: roomy, label: [Color.VensaBlue15, Color.Gray40] };

export const variantLooks: Record<ButtonVariant, VariantLook> = {
  contained: {
    background: [Color.Blue45, Color.Gray90],
    borderRadius: 6,
    padding: roomy,
    label: [Color.ButtonContainedText, Color.ButtonContainedDisabledText],
  },
  ghost: plain,
  outlined: {
    border: [Color.Blue45, Color.Gray40],
    borderRadius: 6,
    padding: roomy,
    label: [Color.ButtonOutlinedText, Color.ButtonOutlinedDisabledText],
  },
  rounded: {
    border: [Color.PrimaryBlue, Color.Neutral_70],
    borderRadius: 32,
    padding: { paddingVertical: 10, paddingHorizontal: 16 },
    label: [Color.Neutral_20, Color.Neutral_70],
  },
  blue_text: { padding: none, label: [Color.ButtonBlueText, Color.ButtonBlueTextDisabled] },
  blue_text_button: {
    borderRadius: 6,
    padding: roomy,
    label: [Color.ButtonBlueText, Color.ButtonBlueTextDisabled],
  },
  underlined: { padding: none, label: [Color.InfoLink, Color.InfoLink], underline: true },
  text: plain,
};
