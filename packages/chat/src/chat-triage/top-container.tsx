import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { CloseButton } from '#/zelkui/src/dialog/close-button';
import { RemotePicture } from '#/zelkui/src/remote-picture/remote-picture';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface TopContainerProps {
  title: string;
  imageUri: string | undefined;
  onClosePress: () => void;
}

/** The picture at the top of the triage screen, with the title over its lower edge. */
export function TopContainer({ title, imageUri, onClosePress }: TopContainerProps) {
  return (
    <View backgroundColor={Color.FocusBkg} style={styles.top}>
      <RemotePicture uri={imageUri} style={StyleSheet.absoluteFill} />
      <Text accessibilityRole="header" typo={Typography.WebH3} numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Close onPress={onClosePress} />
    </View>
  );
}

/** The title stands in a white tab on the picture's lower edge. */
export function TopContainerV2({ title, imageUri, onClosePress }: TopContainerProps) {
  return (
    <View style={styles.topV2}>
      <RemotePicture uri={imageUri} style={StyleSheet.absoluteFill} />
      <View backgroundColor={Color.BackgroundNotChat} style={styles.tab}>
        <Text accessibilityRole="header" typo={Typography.H3Mobile} align="center" numberOfLines={1}>
          {title}
        </Text>
      </View>
      <Close onPress={onClosePress} />
    </View>
  );
}

function Close({ onPress }: { onPress: () => void }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  const top = Math.max(useSafeAreaInsets().top, Spacing.inCard);
  return <CloseButton size={20} style={[styles.close, { top, backgroundColor }]} onPress={onPress} />;
}

const styles = StyleSheet.create({
  top: { width: '100%', aspectRatio: 390 / 273, justifyContent: 'flex-end' },
  title: { margin: Spacing.margin },
  topV2: { height: 300, justifyContent: 'flex-end', backgroundColor: '#00406b' },
  tab: { marginHorizontal: Spacing.margin, padding: Spacing.inCard, borderTopStartRadius: 16, borderTopEndRadius: 16 },
  close: { position: 'absolute', end: Spacing.margin, width: 32, height: 32, margin: 0, borderRadius: 8 },
});
