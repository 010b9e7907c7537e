import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';

/** Beside a message that did not reach the server. Pressing it sends the message again. */
export function MessageErrorMark({ onNetworkErrorAnswer }: { onNetworkErrorAnswer: () => void }) {
  const theme = useTheme();
  const label = Container.getInstance(Ids.Content).getString('chat.not_sent.accessibility.label');
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.mark} onPress={onNetworkErrorAnswer}>
      <View style={[styles.disc, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}>
        <VectorIcon drawing={CircleAlert} stroke={colorFromTheme(theme, Color.VensaTextError)} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  mark: { width: 44, height: 52, alignSelf: 'flex-end', alignItems: 'center', justifyContent: 'center' },
  disc: { borderRadius: 14, padding: 1 },
});
