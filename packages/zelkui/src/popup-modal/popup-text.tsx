import { Markdown } from '../markdown/markdown';
import { Text } from '../text/text';
import type { TextAlign } from '../text/text-align';
import type { PopupTextProps } from './popup-modal-props';

interface BodyProps extends PopupTextProps {
  text: string | undefined;
  alignment: TextAlign | undefined;
}

/** One of the popup's two bodies. */
export function PopupText({ text, alignment, useTextForBody, bodyTextColorOverride, isTextWithDirection }: BodyProps) {
  if (useTextForBody) return <Text>{text}</Text>;
  return (
    <Markdown textAlign={alignment} color={bodyTextColorOverride} isTextWithDirection={isTextWithDirection}>
      {text}
    </Markdown>
  );
}
