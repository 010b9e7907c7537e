import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { useEntering } from '#/zelkui/src/dialog/use-entering';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface FollowUpContainerProps {
  text: string;
  buttonTitle: string;
  onPress: () => void;
}

/** A banner with one button. */
export function FollowUpContainer({ text, buttonTitle, onPress }: FollowUpContainerProps) {
  const theme = useTheme();
  const entering = useEntering('grow');
  const box = {
    backgroundColor: colorFromTheme(theme, Color.Neutral_90),
    borderColor: colorFromTheme(theme, Color.Gray80),
  };
  const outlined = {
    backgroundColor: colorFromTheme(theme, Color.BodyWidgetBG),
    borderColor: colorFromTheme(theme, Color.BrandPrimary),
    borderWidth: 1,
  };
  return (
    <Animated.View style={[styles.banner, box, entering]}>
      <Text typo={Typography.BodyMobile}>{text}</Text>
      <Button
        noShadow
        title={buttonTitle}
        borderRadius={6}
        colorOverride={Color.BrandPrimary}
        style={outlined}
        onPress={() => onPress()}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 12, marginBottom: 8, padding: 16, borderWidth: 1, borderRadius: 8 },
});
