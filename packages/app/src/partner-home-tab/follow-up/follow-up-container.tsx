import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { useEntering } from '#/zelkui/src/dialog/use-entering';
import { MovingView } from '#/zelkui/src/moving-view/moving-view';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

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
  return (
    <MovingView style={[styles.banner, box, entering]}>
      <Text typo={Typography.BodyMobile}>{text}</Text>
      <ZelkButton
        title={buttonTitle}
        variant={ButtonVariant.Outlined}
        style={{ backgroundColor: colorFromTheme(theme, Color.BodyWidgetBG) }}
        onPress={() => onPress()}
      />
    </MovingView>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 12, marginBottom: 8, padding: 16, borderWidth: 1, borderRadius: 8 },
});
