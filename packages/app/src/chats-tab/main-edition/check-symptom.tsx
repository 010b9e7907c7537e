import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZidiruPlusIcon } from '#/zelkui/src/vector-icons/zidiru-plus-icon';
import { View } from '#/zelkui/src/view/view';

/** The row under the list that starts a new chat. */
export function CheckSymptom({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  return (
    <Touchable testID="tab.chats.search" accessibilityRole="button" onPress={onPress}>
      <View style={[styles.row, { borderColor: colorFromTheme(theme, Color.GeneralSubtle) }]}>
        <View backgroundColor={Color.CoolGray} style={styles.disc}>
          <ZidiruPlusIcon fill={colorFromTheme(theme, Color.ChatUserText)} />
        </View>
        <View flex={1}>
          <Text typo={Typography.WebBody} color={Color.PrimaryBlue}>
            {content.getString('tab.chat.option.start_new.title')}
          </Text>
          <Text typo={Typography.WebInfo} color={Color.Gray40}>
            {content.getString('tab.chat.option.start_new.subtitle')}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

/** The texts line up with those of the rows above. */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    paddingHorizontal: 18,
    paddingVertical: Spacing.betweenCards,
    borderTopWidth: 1,
  },
  disc: { width: 50, height: 50, borderRadius: 25, alignItems: 'center', justifyContent: 'center' },
});
