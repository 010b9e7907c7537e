import { StyleSheet, View } from 'react-native';
import { toPlainText } from '#/utils/src/text/to-plain-text';
import type { ConsentOption } from '#/wire/src/messages/question';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';

interface AgreementRowProps {
  option: ConsentOption;
  onPress: () => void;
}

export function AgreementRow({ option: { key, text, link, checked = false }, onPress }: AgreementRowProps) {
  const words = <Markdown linkColor={Color.InfoLink}>{link ? `[${text}](${link})` : text}</Markdown>;
  // A screen reader can't reach a link that stands inside a checkbox.
  return (
    <View style={styles.row}>
      <View style={!link && styles.words}>
        <CheckBoxButton
          square
          longText
          isChildrenText
          isSelected={checked}
          onPress={onPress}
          testId={`${key}-check-box-group`}
          additionalAccessibilityProps={{ accessibilityLabel: toPlainText(text) }}
          style={styles.box}
        >
          {!link && words}
        </CheckBoxButton>
      </View>
      {!!link && <View style={styles.words}>{words}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 20 },
  box: { minWidth: 44 },
  words: { flex: 1 },
});
