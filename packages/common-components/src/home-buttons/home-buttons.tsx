import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HomeButton } from '#/wire/src/home';
import { careOptionFor } from './care-options';
import { PcOptionLine } from './pc-option-line';

interface HomeButtonsProps {
  buttonsData: HomeButton[];
  isFamilyModeActivated?: boolean;
}

/** The ways to care. The backend chooses them, with their order, texts and widths. */
export const HomeButtons = memo(function HomeButtons({ buttonsData, isFamilyModeActivated = false }: HomeButtonsProps) {
  return (
    <View testID="home_buttons" style={styles.block}>
      {buttonsData.map((entry, index) => {
        const option = careOptionFor(entry, isFamilyModeActivated);
        if (!option) return null;
        const { title, subtitle } = entry.content ?? {};
        // biome-ignore lint/suspicious/noArrayIndexKey: a kind may stand twice, and the buttons hold no state.
        return <PcOptionLine key={index} {...{ title, subtitle }} styles={entry.styles} {...option} />;
      })}
    </View>
  );
});

const styles = StyleSheet.create({ block: { flexDirection: 'row', flexWrap: 'wrap' } });
