import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '../color';
import { readableColor } from '../style/readable-color';
import { Text } from '../text/text';
import { View } from '../view/view';

/** What stands behind a row that can be deleted: the `component` of its `rightButtons`. */
export function DeleteAction() {
  const theme = useTheme();
  return (
    <View backgroundColor={Color.GeneralNotification} style={styles.action}>
      <Text
        color={readableColor(theme, Color.GeneralNotification)}
        align="center"
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {Container.getInstance(Ids.Content).getString('chat.delete', 'Delete')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  action: { width: 80, height: '100%', padding: 4, alignItems: 'center', justifyContent: 'center' },
});
