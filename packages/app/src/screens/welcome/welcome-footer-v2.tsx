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

interface WelcomeFooterProps {
  primaryButtonPress: () => void;
  secondButtonPress: () => void;
}

/** The two ways into the app. */
export function WelcomeFooterV2({ primaryButtonPress, secondButtonPress }: WelcomeFooterProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const login = content.getString('welcomepage.button.login');
  const signup = content.getString('common.signup.button');
  return (
    <View style={styles.footer}>
      <Question text={content.getString('welcomepage.login_text')} />
      <Button
        invert
        numberOfLinesOverride={0}
        accessibilityLabel={login}
        onPress={primaryButtonPress}
        testID="welcome.login"
        style={styles.button}
      >
        {login}
      </Button>
      <Question text={content.getString('welcomepage.dont_have_account')} />
      {Container.getInstance(Ids.Vezodadev).isLoginFeature && (
        <Button
          type={ButtonType.Secondary}
          invert
          typoOverride={Typography.SystemBold}
          numberOfLinesOverride={0}
          accessibilityLabel={signup}
          onPress={secondButtonPress}
          testID="welcome.new"
          style={[styles.button, styles.outlined, { borderColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}
        >
          {signup}
        </Button>
      )}
    </View>
  );
}

function Question({ text }: { text?: string }) {
  return (
    <Text color={Color.TextOverChat} align="center" accessibilityRole="header" style={styles.question}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 10 },
  question: { marginTop: 10 },
  button: { minHeight: 56, borderRadius: 33, paddingHorizontal: 24 },
  outlined: { borderWidth: 2 },
});
