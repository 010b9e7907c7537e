import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ProviderTab, type ScheduleAppointmentModel } from './schedule-appointment-model';

type Tab = ScheduleAppointmentModel['tab'];

export function ProviderTabs({ tab, onChange }: { tab: Tab; onChange: (tab: Tab) => void }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const titles: Array<[Tab, string]> = [
    [ProviderTab.YourProvider, content.getString('care.team.scheduler.tab.pcp', 'Your provider')],
    [ProviderTab.OtherProviders, content.getString('care.team.scheduler.tab.other', 'Other providers')],
  ];
  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {titles.map(([name, title]) => {
        const isShown = name === tab;
        const line = {
          borderBottomWidth: isShown ? 3 : 1,
          borderBottomColor: colorFromTheme(theme, isShown ? Color.VensaBlue15 : Color.Gray80),
        };
        return (
          <Touchable
            key={name}
            accessible
            accessibilityRole="tab"
            accessibilityState={{ selected: isShown }}
            style={[styles.tab, line]}
            onPress={() => onChange(name)}
          >
            <Text typo={Typography.BodyMobile} color={Color.VensaBlue15}>
              {title}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
