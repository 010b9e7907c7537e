import type { PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { ReferralIcon } from './referral-converter';

interface CardProps {
  title: string | undefined;
  description: string | undefined;
  icon: ReferralIcon;
  buttonTitle: string | undefined;
  onButtonPress: () => void;
  disabled: boolean;
  isLoading: boolean;
}

export function ClassicCard({ title, description, icon, buttonTitle, onButtonPress, disabled, isLoading }: CardProps) {
  const line = colorFromTheme(useTheme(), Color.GeneralSubtle);
  return (
    <Frame>
      <View style={styles.row}>
        <Picture {...icon} />
        <Texts {...{ title, description }} />
      </View>
      <View style={[styles.separator, { backgroundColor: line }]} />
      {isLoading ? (
        <Busy />
      ) : (
        <Button
          title={buttonTitle}
          numberOfLinesOverride={2}
          disabled={disabled}
          style={styles.button}
          onPress={onButtonPress}
        />
      )}
    </Frame>
  );
}

/** The newer form. Each of its texts may be a content key. */
export function Widget({ title, description, icon, buttonTitle, onButtonPress, disabled, isLoading }: CardProps) {
  return (
    <Frame>
      <View style={[styles.row, description ? styles.fromTop : null]}>
        <Texts title={textFor(title, title)} description={textFor(description, description)} />
        <View style={styles.iconArea}>
          <Picture {...icon} />
        </View>
      </View>
      {isLoading ? (
        <Busy />
      ) : (
        <ZelkButton
          variant={ButtonVariant.Rounded}
          title={textFor(buttonTitle, buttonTitle)}
          disabled={disabled}
          style={styles.button}
          onPress={onButtonPress}
        />
      )}
    </Frame>
  );
}

export function textFor(key: string | undefined, defaultText: string | undefined): string | undefined {
  return key ? Container.getInstance(Ids.Content).getString(runtimeKey(key), defaultText) : defaultText;
}

function Frame({ children }: PropsWithChildren) {
  const theme = useTheme();
  const colors = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.Gray80),
  };
  return <View style={[styles.card, colors]}>{children}</View>;
}

function Picture({ url, width, height }: ReferralIcon) {
  return url ? <Svg source={{ uri: url }} style={{ width, height }} /> : null;
}

function Texts({ title, description }: Pick<CardProps, 'title' | 'description'>) {
  return (
    <View style={styles.texts}>
      <Text typo={Typography.BodyMobileBold}>{title}</Text>
      {description ? (
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {description}
        </Text>
      ) : null}
    </View>
  );
}

/** As high as the button whose place it takes, so that the chat doesn't jump. */
function Busy() {
  const label = Container.getInstance(Ids.Content).getString('common.loading');
  const color = colorFromTheme(useTheme(), Color.BrandPrimary);
  return <ActivityIndicator testID="referral.busy" accessibilityLabel={label} color={color} style={styles.button} />;
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    gap: Spacing.betweenCards,
    marginVertical: Spacing.inGroup,
    padding: Spacing.inCard,
    borderWidth: 1,
    borderRadius: 8,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  fromTop: { alignItems: 'flex-start' },
  texts: { flex: 1, gap: Spacing.tight },
  iconArea: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  separator: { height: 1 },
  button: { alignSelf: 'stretch', minHeight: 44 },
});
