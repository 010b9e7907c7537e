/*
 * Shows an expandable header that opens a panel, and one with expanding disabled. Both get their
 * back button and panel through render props.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { ExpandableHeader } from '#/zelkui/src/expandable-header/expandable-header';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';
import { Text } from '#/zelkui/src/text/text';
import type { Section } from '../section';

const Back = () => (
  <Button type={ButtonType.Footerheader} icon="backArrow" iconFlipRTL accessibilityLabel="Back" style={styles.back} />
);
/**
 * The theme decides the look: inverted unless hasWhiteChat holds. It calls a hook, so it is
 * rendered as an element below and keeps that hook in a component of its own; Back has none and is
 * passed directly.
 */
const BackInChat = () => (
  <Button
    type={ButtonType.Footerheader}
    invert={!hasWhiteChat(useTheme())}
    icon="backArrow"
    iconFlipRTL
    accessibilityLabel="Back"
    style={styles.back}
  />
);

const Case = () => (
  <View style={styles.panel}>
    <Text>Headache, since yesterday</Text>
    <Text>Woman, 36 years old</Text>
  </View>
);

export const expandableHeaders: Section = {
  title: 'Expandable headers',
  isWide: true,
  Content: () => (
    <>
      <View style={styles.screen}>
        <ExpandableHeader
          renderLeftSection={() => <BackInChat />}
          title="Headache"
          subTitle="Interview"
          renderExpandableView={Case}
        />
      </View>
      <View style={styles.bar}>
        <ExpandableHeader renderLeftSection={Back} title="Knowledge" subTitle={null} shouldDisableExpand invert />
      </View>
    </>
  ),
};

/**
 * The height of 240 leaves room for the panel to open below the bar. marginStart follows the
 * reading direction, so the button keeps its gap in right-to-left too.
 */
const styles = StyleSheet.create({
  screen: { height: 240, overflow: 'hidden' },
  bar: { height: 63 },
  back: { marginStart: 20 },
  panel: { padding: 20, gap: 8 },
});
