import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { isPartner } from '#/wire/src/editions';
import { Color, type ColorName } from '#/zelkui/src/color';
import { LeftSection } from '#/zelkui/src/header/left-section';
import { Icon } from '#/zelkui/src/icon/icon';
import { ProgressBar } from '#/zelkui/src/progress-bar/progress-bar';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Touchable, type TouchableProps } from '#/zelkui/src/touchable/touchable';
import type { ChatHeaderListener } from '../chat-header-listener';

export interface HeaderViewProps {
  model: ChatHeaderListener;
  loginFlow?: boolean;
}

export const LEFT_ICON_TEST_ID = 'chat_header_back_button';

/** Partners have the light header. */
export const isPartnerEdition = (): boolean => isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());

/** The kit's back arrow, for the headers that bring their own left section. */
export function BackButton({ onPress }: { onPress: () => void }) {
  return (
    <LeftSection showBack invert={isPartnerEdition()} onLeftIconPress={onPress} leftIconTestID={LEFT_ICON_TEST_ID} />
  );
}

/** An icon on a light disc. */
export function RoundButton({ icon, children, ...touchable }: TouchableProps & { icon: IconName }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  return (
    <Touchable
      accessible
      accessibilityRole="button"
      hitSlop={2}
      style={[styles.disc, { backgroundColor }]}
      {...touchable}
    >
      <Icon name={icon} size={24} />
      {children}
    </Touchable>
  );
}

interface ProgressStripProps {
  completion: number | undefined;
  numberOfSteps: number;
  /** Of the bar's track; the kit's own when absent. */
  trackColor?: ColorName;
}

/** How far the interview has come. */
export function ProgressStrip({ completion, numberOfSteps, trackColor }: ProgressStripProps) {
  const theme = useTheme();
  const isLight = isPartnerEdition();
  const barColor = getEditionLook().progress;
  return (
    <View style={[styles.strip, isLight && { backgroundColor: colorFromTheme(theme, Color.Divider) }]}>
      <ProgressBar
        progress={completion}
        numberOfSteps={numberOfSteps}
        backgroundColor={colorFromTheme(theme, trackColor)}
        barContainerColor={colorFromTheme(theme, barColor)}
        persistStatusOnUndo
      />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { height: 40, minWidth: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  strip: { height: 4, justifyContent: 'flex-end' },
});
