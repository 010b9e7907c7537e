import { StyleSheet, Switch, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';

interface ExchangeSwitchProps {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export function ExchangeSwitch({ isOn, onChange }: ExchangeSwitchProps) {
  const theme = useTheme();
  const label = Container.getInstance(Ids.Content).getString('given.consent.grant_permission');
  return (
    <View style={styles.row}>
      <Text accessible={false} onPress={() => onChange(!isOn)} style={styles.label}>
        {label}
      </Text>
      <Switch
        accessibilityLabel={label}
        value={isOn}
        onValueChange={onChange}
        trackColor={{ true: colorFromTheme(theme, Color.GeneralAction), false: colorFromTheme(theme, Color.Gray80) }}
        {...inBrowser}
      />
    </View>
  );
}

/** A browser's switch has a colour of its own for its thumb while it is on. */
const inBrowser = { activeThumbColor: 'white' };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: 20,
    gap: 16,
  },
  label: { flexShrink: 1, fontSize: 17, lineHeight: 24 },
});
