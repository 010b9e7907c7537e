import Stethoscope from 'lucide-react-native/icons/stethoscope';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { IntentType } from '#/wire/src/search';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';
import { View } from '#/zelkui/src/view/view';
import { navigateToIntentSearch } from '../intent-search/navigate-to-intent-search';

const GROUND = Color.BackgroundNotChat;
const INK = Color.TextGeneral;

/** Stays above a chat with the automated agent, as the way to a person. */
export function StickyBookAVisitCta({ memberId }: { memberId: string | undefined }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const isAcuteOnly = useLaunchdarklyBoolean('enable-acute-conditions-only', false);
  const showsCommon = useLaunchdarklyBoolean('enable-generic-search-common-results', false);
  const onCta = () =>
    navigateToIntentSearch(
      isAcuteOnly ? [IntentType.Sav, IntentType.Condition] : undefined,
      showsCommon,
      undefined,
      memberId,
    );
  return (
    <View backgroundColor={GROUND} style={[styles.bar, { borderColor: colorFromTheme(theme, Color.GeneralSubtle) }]}>
      <VectorIcon drawing={Stethoscope} stroke={colorFromTheme(theme, INK)} />
      <Text typo={Typography.InfoInfoBold} color={INK} allowFontScaling={false} style={styles.line}>
        {content.getString('knowledge.chat.book.a.visit.main.text', 'Book a visit with a provider')}
      </Text>
      <Touchable accessibilityRole="button" style={styles.target} onPress={onCta}>
        <View backgroundColor={INK} style={styles.button}>
          <Text typo={Typography.InfoInfoBold} color={GROUND}>
            {content.getString('knowledge.chat.book.a.visit.button', 'Book')}
          </Text>
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    paddingHorizontal: Spacing.margin,
    paddingVertical: Spacing.tight,
    borderBottomWidth: 1,
  },
  line: { flex: 1 },
  target: { justifyContent: 'center', minHeight: 44 },
  button: { paddingHorizontal: Spacing.inCard, paddingVertical: Spacing.inGroup, borderRadius: 6 },
});
