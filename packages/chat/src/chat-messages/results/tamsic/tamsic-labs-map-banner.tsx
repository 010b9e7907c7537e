import { Pressable, StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { triggerMapsWebFlow } from './trigger-maps-web-flow';

const TEST_ID = 'corona.labs.banner';

/** Opens the map of test sites: narrow above a result, wide in a list of chats. */
export function TamsicLabsMapBanner({ narrowBanner }: { narrowBanner?: boolean }) {
  return narrowBanner ? <NarrowBanner /> : <WideBanner />;
}

function NarrowBanner() {
  return (
    <Touchable testID={TEST_ID} accessibilityRole="button" onPress={openMap}>
      <View backgroundColor={Color.BackgroundNotChat} style={styles.narrow}>
        <Icon name="CovidLabsNarrowMapIcon" style={styles.picture} />
        <Text typo={Typography.BodyMobileBold} style={styles.title}>
          {Container.getInstance(Ids.Content).getString('corona.homepage.narrow_banner.long_title')}
        </Text>
        <Icon name="chevron" orientation="right" flipRTL color={Color.TextGeneral} />
      </View>
    </Touchable>
  );
}

/** Screen readers and the keyboard stop at the button alone; a finger may press anywhere. */
function WideBanner() {
  const content = Container.getInstance(Ids.Content);
  return (
    <Pressable testID={TEST_ID} accessible={false} tabIndex={-1} onPress={openMap}>
      <Card title={content.getString('corona.homepage.banner.subtitle')} style={styles.wide}>
        <View style={styles.action}>
          <Button title={content.getString('corona.homepage.banner.cta')} onPress={openMap} />
        </View>
      </Card>
    </Pressable>
  );
}

function openMap(): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.MAP_BANNER, { type: 'menu' });
  triggerMapsWebFlow();
}

const styles = StyleSheet.create({
  narrow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 76,
    paddingHorizontal: Spacing.inCard,
    paddingVertical: Spacing.inGroup,
    borderRadius: 8,
  },
  picture: { width: 72 },
  title: { flex: 1 },
  wide: { minHeight: 122, justifyContent: 'space-between' },
  action: { alignItems: 'flex-start' },
});
