import { ActivityIndicator } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

export function Spinner() {
  const color = colorFromTheme(useTheme(), Color.GeneralAction);
  const label = Container.getInstance(Ids.Content).getString('common.loading');
  return <ActivityIndicator size="small" color={color} accessibilityLabel={label} />;
}
