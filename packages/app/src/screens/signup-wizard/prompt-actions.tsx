import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface PromptAction {
  title: string | undefined;
  onPress: () => void;
  disabled?: boolean;
  testID: string;
}

interface PromptActionsProps {
  /** Two ways in of equal standing, with "or" between them; otherwise the second one is an aside. */
  isLogin: boolean;
  primary: PromptAction;
  alternative?: PromptAction;
}

/** The way on from a prompt, and where there is one, another way to the same end. */
export function PromptActions({ isLogin, primary, alternative }: PromptActionsProps) {
  const theme = useTheme();
  const outline = { borderColor: colorFromTheme(theme, Color.BrandPrimary) };
  return (
    <View style={styles.column}>
      <Button
        {...primary}
        typoOverride={isLogin ? Typography.SystemBold : undefined}
        style={[styles.button, isLogin && styles.wide]}
      />
      {alternative && isLogin && (
        <Text color={Color.TextSecondary}>{Container.getInstance(Ids.Content).getString('common.or', 'or')}</Text>
      )}
      {alternative && (
        <Button
          {...alternative}
          type={isLogin ? ButtonType.Secondary : ButtonType.Inline}
          colorOverride={isLogin ? Color.BrandPrimary : undefined}
          style={[styles.button, isLogin && [styles.wide, styles.outlined, outline]]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 12, paddingBottom: 20 },
  button: { minWidth: 155, minHeight: 44 },
  wide: { minWidth: '60%', minHeight: 48, borderRadius: 24 },
  outlined: { borderWidth: 2, paddingHorizontal: 20 },
});
