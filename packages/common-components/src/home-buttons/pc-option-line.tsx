import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { HomeButton } from '#/wire/src/home';
import { shortLabel } from '#/zelkui/src/accessibility/short-label';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

export interface PcOptionLineProps {
  title?: string;
  subtitle?: string;
  /** Of the three, the first that is given shows: a drawing, the question mark, an icon of the kit. */
  IconSvg?: ComponentType;
  infoIcon?: boolean;
  icon?: string;
  RightIcon?: ComponentType;
  styles?: HomeButton['styles'];
  testID?: string;
  onPress?: () => void;
}

/** One way to care: a row, or a tile that is half as wide. */
export function PcOptionLine(props: PcOptionLineProps) {
  const { title, subtitle, IconSvg, infoIcon, RightIcon, testID, onPress } = props;
  const theme = useTheme();
  const isRow = (props.styles?.width ?? '100%') === '100%';
  const icon = infoIcon ? 'AskAQuestionIcon' : props.icon;
  const align = isRow ? 'left' : 'center';
  const colors = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.GeneralSubtle),
  };

  return (
    <Touchable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={title && shortLabel(title)}
      accessibilityHint={Container.getInstance(Ids.Content).getString('home.option.hint', undefined, {
        action: subtitle ?? '',
      })}
      disabled={!onPress}
      style={[styles.option, isRow ? styles.row : styles.tile, colors]}
      onPress={onPress}
    >
      {IconSvg ? <IconSvg /> : !!icon && <Icon name={icon} size={35} color={Color.ButtonBlueText} />}
      <View style={isRow && styles.rowTexts}>
        <Text typo={isRow ? Typography.ItemTitle : Typography.WebBodyBoldSmall} align={align}>
          {title}
        </Text>
        {!!subtitle && (
          <Text typo={Typography.WebInfo} color={Color.TextGeneralSecondary} align={align}>
            {subtitle}
          </Text>
        )}
      </View>
      {RightIcon && <RightIcon />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: 88,
    alignItems: 'center',
    paddingVertical: 15,
    paddingHorizontal: Spacing.margin,
    borderBottomWidth: 1,
  },
  row: { width: '100%', flexDirection: 'row', gap: Spacing.inCard },
  rowTexts: { flex: 1 },
  tile: { width: '50%', gap: Spacing.inGroup, borderEndWidth: 1 },
});
