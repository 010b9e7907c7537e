import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { View } from '#/zelkui/src/view/view';

/** In the place of a page that did not load. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={styles.page}>
      <Text align="center" accessibilityRole="alert">
        {content.getString('common.error.server.body', 'Please check your connection and try again.')}
      </Text>
      <Button onPress={onRetry} style={styles.retry}>
        {content.getString('common.tryagain', 'Try again')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 30 },
  retry: { minWidth: 160, minHeight: 44 },
});
