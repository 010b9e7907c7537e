import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { PTTRecord } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { ExpandableHeader } from '#/zelkui/src/expandable-header/expandable-header';
import { LeftSection } from '#/zelkui/src/header/left-section';
import { Icon } from '#/zelkui/src/icon/icon';
import { RegularMarkdown } from '../blocks/text-roles';

interface PTTHeaderProps {
  title: string;
  record: PTTRecord;
  backPress: () => void;
}

/** The condition's name, which unfolds a word on where the figures come from. */
export function PTTHeader({ title, record, backPress }: PTTHeaderProps) {
  return (
    <ExpandableHeader
      invert
      testID="ptt.header.button"
      title={title}
      subTitle={record.headerSubTitle ?? ''}
      backgroundColor={Color.BackgroundNotChat}
      renderLeftSection={() => <LeftSection invert showBack onLeftIconPress={backPress} />}
      renderExpandableView={() => <Panel {...record} />}
    />
  );
}

function Panel({ headerDescription, headerDescriptionSubtitle, results }: PTTRecord) {
  return (
    <View testID="ptt.header.expanded" style={styles.panel}>
      <Icon name="PLMDecorationLeft" flipRTL />
      <View style={styles.texts}>
        <RegularMarkdown>{headerDescription}</RegularMarkdown>
        {!results[0]?.pttNotAvailable && <RegularMarkdown>{headerDescriptionSubtitle}</RegularMarkdown>}
      </View>
      <Icon name="PLMDecorationRight" flipRTL />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'flex-end', gap: Spacing.tight },
  texts: { flex: 1, gap: Spacing.betweenCards, paddingTop: Spacing.inCard, paddingBottom: Spacing.underHeader },
});
