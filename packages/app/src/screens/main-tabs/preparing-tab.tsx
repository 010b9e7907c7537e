/*
 * Makes placeholder tabs with a busy animation above a centred line of text. The outer function
 * takes the text's key and words and returns the component; the text is looked up when that
 * component renders, so the content service needn't be ready when the tab is defined. Call it once
 * per tab, outside of render: each call returns a new component type, which React would mount
 * afresh.
 */
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Text } from '#/zelkui/src/text/text';
import { View } from '#/zelkui/src/view/view';

/** A tab that has nothing to show yet, and says what will be there. */
export const preparingTab = (key: string, words: string) => () => (
  <View backgroundColor={Color.BackgroundNotChat} style={styles.tab}>
    <Lottie source={LottieAnimations.BusyIndicator} style={styles.animation} />
    <Text color={Color.TextSecondary} align="center">
      {Container.getInstance(Ids.Content).getString(key, words)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  animation: { width: 64 },
});
