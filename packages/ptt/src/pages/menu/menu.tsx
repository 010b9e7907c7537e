import { StyleSheet } from 'react-native';
import type { MenuItem, MenuPage } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { View } from '#/zelkui/src/view/view';
import { SymptomDescription } from '../../blocks/symptom-description';
import { MainTitle, RegularMarkdown } from '../../blocks/text-roles';

type PageTo = (index: number) => void;

/** What the condition is, and a line for each of the other pages. */
export function Menu({ components = [], whatNextTitle, pageTo, ...description }: MenuPage & { pageTo: PageTo }) {
  return components.map(
    ({ type, content = [] }, block) =>
      type === 'tldr' && (
        // biome-ignore lint/suspicious/noArrayIndexKey: Blocks have no names, and never move.
        <View key={`tldr: ${block}`}>
          <SymptomDescription {...description} />
          <MainTitle>{whatNextTitle}</MainTitle>
          {content.map((item, index) => (
            <TLDR key={item.text?.value ?? index} {...item} testID={`ptt-menu-${index}`} onPress={pageTo} />
          ))}
        </View>
      ),
  );
}

function TLDR({ id, tldrTitle, testID, onPress }: MenuItem & { testID: string; onPress: PageTo }) {
  return (
    <>
      <View height={1} backgroundColor={Color.GeneralSubtle} />
      <Touchable
        testID={testID}
        accessibilityRole="button"
        disabled={!id}
        style={styles.row}
        onPress={() => id && onPress(id)}
      >
        <View flex={1}>
          <RegularMarkdown>{tldrTitle}</RegularMarkdown>
        </View>
        {!!id && <Icon name="chevron" orientation="right" flipRTL color={Color.GeneralAction} />}
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 30, paddingVertical: 15 },
});
