import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Color, type ColorName } from '../color';
import { Icon as NamedIcon } from '../icon/icon';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography, type TypographyName } from '../typography';
import { RowEnd, type RowEndProps } from './row-end';

interface TableRowProps extends Omit<ViewProps, 'children'>, RowEndProps {
  title?: string;
  titleColorOverride?: ColorName;
  titleTypoOverride?: TypographyName;
  subtitle?: string;
  iconName?: IconName;
  iconColor?: ColorName;
  /** Drawn before the title where no icon is named. */
  Icon?: ComponentType<{ fill?: string }>;
  iconMarginRight?: number;
  iconMarginLeft?: number;
  /** Draws the right part itself. */
  children?: ReactNode;
  longLeftText?: boolean;
  longRightText?: boolean;
  noRightText?: boolean;
}

/** A row of a settings list. */
export function TableRow({
  title,
  titleColorOverride = Color.TextAdmin,
  titleTypoOverride,
  subtitle,
  iconName,
  iconColor = Color.TextGeneral,
  Icon,
  iconMarginRight,
  iconMarginLeft = 0,
  children,
  buttonTitle,
  onButtonPress,
  buttonTestId,
  buttonTitleMarginRight,
  disabledButton,
  withChevron,
  rightTitle,
  longLeftText,
  longRightText,
  noRightText,
  style,
  ...rest
}: TableRowProps) {
  const theme = useTheme();
  return (
    <View style={[styles.box, style]} {...rest}>
      <View style={styles.row}>
        {(iconName || Icon) && (
          <View style={[styles.icon, { marginStart: iconMarginLeft, marginEnd: iconMarginRight || 10 }]}>
            {iconName ? (
              <NamedIcon name={iconName} color={iconColor} style={styles.namedIcon} />
            ) : (
              Icon && <Icon fill={colorFromTheme(theme, Color.chatItemCta)} />
            )}
          </View>
        )}
        <View style={{ flex: longRightText ? 3 : 2, marginEnd: longLeftText ? 5 : 10 }}>
          <Text typo={titleTypoOverride ?? Typography.SystemRegular} color={titleColorOverride} style={styles.title}>
            {title}
          </Text>
        </View>
        {!noRightText && (
          <View style={[styles.end, { flex: longRightText ? 2.5 : 1 }]}>
            {children ?? (
              <RowEnd
                title={title}
                buttonTitle={buttonTitle}
                onButtonPress={onButtonPress}
                buttonTestId={buttonTestId}
                buttonTitleMarginRight={buttonTitleMarginRight}
                disabledButton={disabledButton}
                withChevron={withChevron}
                rightTitle={rightTitle}
              />
            )}
          </View>
        )}
      </View>
      {subtitle ? (
        <Text color={Color.GeneralSubdued} style={styles.subtitle}>
          {subtitle}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingVertical: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  icon: { flex: 0.3, flexDirection: 'row', minWidth: 24 },
  namedIcon: { marginEnd: 10 },
  title: { marginEnd: 10 },
  end: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  subtitle: { marginTop: 10 },
});
