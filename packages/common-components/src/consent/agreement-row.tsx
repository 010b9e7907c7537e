import { toPlainText } from '#/utils/src/text/to-plain-text';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import type { ConsentOption } from './consent-option';

interface AgreementRowProps {
  option: ConsentOption;
  onPress: () => void;
}

export function AgreementRow({ option: { key, text, link, checked = false }, onPress }: AgreementRowProps) {
  return (
    <CheckBoxButton
      square
      longText
      isChildrenText
      withVerticalMargins
      isSelected={checked}
      onPress={onPress}
      testId={`${key}-check-box-group`}
      additionalAccessibilityProps={{ accessibilityLabel: toPlainText(text) }}
    >
      <Markdown linkColor={Color.InfoLink}>{link ? `[${text}](${link})` : text}</Markdown>
    </CheckBoxButton>
  );
}
