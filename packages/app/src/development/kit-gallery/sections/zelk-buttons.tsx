/*
 * Shows the kit's button in each of its variants, enabled beside disabled, and one more with an
 * icon on its left.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/zelkui/src/icon/icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { Section } from '../section';

export const zelkButtons: Section = {
  title: 'Zelk buttons',
  // The variant's value is also the title and the row's key, so a variant added to `ButtonVariant`
  // gets a labelled row by itself.
  Content: () => (
    <>
      {Object.values(ButtonVariant).map((variant) => (
        <View key={variant} style={styles.row}>
          <ZelkButton title={variant} variant={variant} fixedWidth />
          <ZelkButton title="disabled" variant={variant} fixedWidth disabled />
        </View>
      ))}
      <ZelkButton title="Confirm appointment" decorations={{ left: <Icon name="checkInIcon" size={24} /> }} />
    </>
  ),
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 16 } });
