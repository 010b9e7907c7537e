/*
 * Shows the error's title and subtitle with a retry button and a back button below them. It keeps
 * no state: both presses go straight to the caller's handlers, and the caller decides when the
 * block is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Button } from '../button/button';
import { Color } from '../color';
import { Text } from '../text/text';

/**
 * A text left undefined or null falls back to the content service's string; an empty string is
 * kept and shows as empty.
 */
export interface RetryTexts {
  errorTitle?: string;
  errorSubtitle?: string;
  buttonTitle?: string;
}

interface RetryStateProps extends RetryTexts {
  isLight: boolean;
  onRetry: () => void;
  onGoBack?: () => void;
}

/** What went wrong, another try and the way back. */
export function RetryState({ errorTitle, errorSubtitle, buttonTitle, isLight, onRetry, onGoBack }: RetryStateProps) {
  const content = Container.getInstance(Ids.Content);
  const color = isLight ? Color.TextGeneral : Color.BackgroundNotChat;
  // Shared by both buttons. Invert means dark ground for a button, hence the negation.
  const button = { invert: !isLight, style: styles.button };
  return (
    <View style={styles.block}>
      <Text color={color} align="center">
        {errorTitle ?? content.getString('chatInit.responseError.somethingWrong')}
      </Text>
      <Text color={color} align="center" style={styles.subtitle}>
        {errorSubtitle ?? content.getString('chatInit.responseError.serverError')}
      </Text>
      <Button {...button} testID="button.retry" onPress={onRetry}>
        {buttonTitle ?? content.getString('common.tryagain')}
      </Button>
      <Button {...button} testID="button.goBack" onPress={onGoBack}>
        {content.getString('common.back')}
      </Button>
    </View>
  );
}

/**
 * The button puts the caller's style after its own box, so the minWidth of 144 here wins over its
 * usual 120.
 */
const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', marginTop: 12, paddingHorizontal: 24 },
  subtitle: { marginTop: 5 },
  button: { minWidth: 144, minHeight: 40, marginTop: 45 },
});
