import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { BAR_FONT_SCALE } from '#/zelkui/src/header/bar-font-scale';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { PagerModel } from '../pager-model';

/** Where in the set the member is, and the way to the next page. */
export const FooterBarWrapper = observer(function FooterBarWrapper({ model }: { model: PagerModel }) {
  const content = Container.getInstance(Ids.Content);
  const { ground, ink, line } = footerColors();
  const count = { page: model.position + 1, pages: model.pages.length };
  const look = { typo: Typography.SystemBold, color: ink, maxFontSizeMultiplier: BAR_FONT_SCALE };
  return (
    <View testID="ptt.footer" backgroundColor={ground} style={styles.bar}>
      <View backgroundColor={line} style={styles.line} />
      <View accessible role="status" aria-label={content.getString('ptt.page', undefined, count)}>
        <Text {...look}>{`${count.page} / ${count.pages}`}</Text>
      </View>
      {count.page < count.pages && (
        <Touchable accessibilityRole="button" style={styles.next} onPress={() => model.pageTo(model.position + 1)}>
          <Text {...look}>{content.getString('ptt.next_page')}</Text>
          <Icon name="rightArrowIcon" size={20} flipRTL color={ink} />
        </Touchable>
      )}
    </View>
  );
});

export function footerColors() {
  return isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType())
    ? { ground: Color.CtaOverBubble, ink: Color.TextGeneral, line: Color.GeneralSubtle }
    : { ground: Color.BackgroundChat, ink: Color.TextOverChat, line: Color.BackgroundInputArea };
}

const styles = StyleSheet.create({
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: Spacing.margin,
  },
  line: { position: 'absolute', top: 0, start: 0, end: 0, height: 1 },
  next: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inGroup,
    paddingHorizontal: Spacing.margin,
  },
});
