import { StyleSheet, View } from 'react-native';
import { Color } from '../color';
import { Icon } from '../icon/icon';
import type { ListItemProps } from './list-item-props';

export function RightSection({ isChatListItem, renderRightSection, renderBadge, rightSectionStyle }: ListItemProps) {
  return (
    <View style={[styles.section, { marginEnd: isChatListItem ? 18 : 25 }, rightSectionStyle]}>
      {renderRightSection ? (
        renderRightSection()
      ) : (
        <>
          {renderBadge && <View style={styles.badge}>{renderBadge()}</View>}
          <Icon name="chevron" orientation="right" flipRTL color={Color.TextGeneral} size={22} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginStart: 10 },
  badge: { marginEnd: 10 },
});
