import { StyleSheet, View } from 'react-native';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { View as KitView } from '#/zelkui/src/view/view';
import type { Section } from '../section';

export const buttons: Section = {
  title: 'Buttons',
  Content: () => (
    <>
      <View style={styles.row}>
        {Object.values(ButtonType).map((type) => (
          <Button key={type} type={type}>
            {type}
          </Button>
        ))}
        <Button disabled>disabled</Button>
        <Button leftIconName="info">with icon</Button>
        <Button type={ButtonType.Inline} rightIconName="chevron" rightIconFlipRTL>
          go on
        </Button>
      </View>
      <KitView backgroundColor={Color.NotifierBubble} padding={16} borderRadius={12} style={styles.row}>
        {Object.values(ButtonType).map((type) => (
          <Button key={type} type={type} invert>
            {type}
          </Button>
        ))}
      </KitView>
    </>
  ),
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 } });
