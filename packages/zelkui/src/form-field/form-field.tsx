/*
 * Draws the label, the input and the status line below it, and ties them together for sight and
 * for screen readers. The status and decorColor go through fieldStatus, whose colour, icon and
 * line width then reach the outline, the input and the text below. A status of "error" also enters
 * the field in the set that useFirstWrongField searches when a form can't be sent. What isn't
 * taken out by name in FormField travels on to the input as it came.
 */
import { type ComponentType, type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { useAnnouncement } from '../accessibility/use-announcement';
import { Color, type ColorName } from '../color';
import { DecoratedTextInput } from '../decorated-text-input/decorated-text-input';
import { Icon } from '../icon/icon';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import type { InputProps } from '../text-input/text-input';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';
import { FieldLook } from './field-look';
import { type FieldStatus, fieldStatus, spokenLabel } from './field-status';
import { useWrongField } from './wrong-fields';

/** What the field tells the input that it holds. */
export interface FieldInputProps extends Omit<InputProps, 'style'> {
  decorColor?: ColorName;
  decorWidth?: number;
  shouldOutlineInput?: boolean;
  /**
   * FormField puts the style that it is given on its outermost view, and hands the input a style
   * of its own making.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * Gets the look under the names color and width, not decorColor and decorWidth. The style,
 * decorColor and shouldOutlineInput of the field are held back, although the type allows them. The
 * ARIA values and the spoken label aren't worked out for it either, so an input drawn this way has
 * to set its own.
 */
type OwnInput = (decoration: { color?: ColorName; width: number } & Omit<FieldInputProps, 'color'>) => ReactNode;

/**
 * The line's width is left out because the status decides it.
 */
export interface FormFieldProps extends Omit<FieldInputProps, 'children' | 'decorWidth'> {
  /**
   * An empty label counts as none, and labelComponent is drawn in its place.
   */
  label?: string;
  labelComponent?: ReactNode;
  labelColor?: ColorName;
  status?: FieldStatus;
  statusText?: string;
  /**
   * The button below the field depends on this action, while the one beside the input depends on
   * its text, lineActionText.
   */
  statusAction?: () => void;
  statusActionText?: string;
  lineAction?: () => void;
  lineActionText?: string;
  /** Wins over the status's icon. */
  icon?: IconName;
  /**
   * Leaves out the drawing alone: the input still keeps 40 free at its end for an icon that is
   * set, so its text wraps or scrolls at the same place.
   */
  hideIcon?: boolean;
  TextComponent?: ComponentType<FieldInputProps>;
  /** Draws the input in place of `TextComponent`. */
  children?: ReactNode | OwnInput;
}

/** A labelled input with a line below it for what is wrong or right with its value. */
export function FormField({
  label,
  labelComponent,
  labelColor = Color.TextGeneral,
  status,
  statusText,
  statusAction,
  statusActionText,
  lineAction,
  lineActionText,
  icon,
  hideIcon,
  decorColor,
  TextComponent = DecoratedTextInput,
  children,
  shouldOutlineInput = false,
  style,
  ...input
}: FormFieldProps) {
  const theme = useTheme();
  const look = fieldStatus(status, decorColor);
  const iconName = icon ?? look.icon;
  // Takes effect only with shouldOutlineInput. A look without a colour gives a box in the brand's
  // colour, while the text below falls back to the general text colour.
  const outline = { borderColor: colorFromTheme(theme, look.color ?? Color.BrandPrimary) };
  // Without a status the text is a hint, which whoever comes to the field reads.
  useAnnouncement(status && statusText);
  // Both refs must end up on mounted views: the outer view is measured to find the topmost wrong
  // field, and the input, reached through FieldLook, takes the focus. With wrong fields at 420 and
  // 180 from the top of the window, the one at 180 is chosen.
  const { view, input: inputRef } = useWrongField(status === 'error');
  // Joins the input to the text below. That text stays mounted while it is empty, because a live
  // region has to be there before its content changes for the change to be spoken.
  const statusId = useId();
  // A browser's screen reader says with the field that it is wrong, and why.
  const inBrowsers = { 'aria-invalid': status === 'error', 'aria-describedby': statusText ? statusId : undefined };

  // Children are told apart in three ways: a function is called with the look, undefined brings in
  // TextComponent, and anything else is drawn as it stands, so null leaves the field without an
  // input. On TextComponent the computed props follow the spread ones and therefore win over
  // values of the same name from the caller.
  return (
    <View ref={view} style={[styles.field, style]}>
      {label ? (
        <Text typo={Typography.SystemLabel} color={labelColor} style={styles.label}>
          {label}
        </Text>
      ) : (
        labelComponent
      )}
      <View style={shouldOutlineInput && [styles.outlined, outline]}>
        <FieldLook
          value={{ isOutlined: shouldOutlineInput, statusColor: status ? look.color : undefined, input: inputRef }}
        >
          {typeof children === 'function' ? (
            children({ color: look.color, width: look.decorWidth, ...input })
          ) : children === undefined ? (
            <TextComponent
              {...input}
              {...inBrowsers}
              accessibilityLabel={spokenLabel(input.accessibilityLabel ?? label ?? '')}
              decorColor={look.color}
              decorWidth={look.decorWidth}
              shouldOutlineInput={shouldOutlineInput}
              style={[styles.input, iconName || lineActionText ? styles.besideCorner : undefined]}
            />
          ) : (
            children
          )}
        </FieldLook>
        {iconName && !hideIcon && (
          <View pointerEvents="none" style={styles.corner}>
            <Icon name={iconName} size={20} color={look.color} style={styles.icon} />
          </View>
        )}
        {lineActionText && (
          <Touchable accessibilityRole="button" hitSlop={8} onPress={lineAction} style={styles.corner}>
            <Text typo={Typography.SystemLabel} color={Color.TextSideInput} style={styles.lineAction}>
              {lineActionText}
            </Text>
          </Touchable>
        )}
      </View>
      <View style={[styles.status, (statusText || statusActionText) && styles.statusWithText]}>
        <Text
          typo={Typography.SystemLabel}
          color={look.color ?? Color.TextGeneral}
          id={statusId}
          // For browsers. Phones are told above.
          aria-live="polite"
          style={statusText ? styles.statusText : undefined}
        >
          {statusText}
        </Text>
        {statusAction && (
          <Touchable accessibilityRole="button" hitSlop={13} onPress={statusAction}>
            <Text typo={Typography.SystemLabel} color={Color.TextLink}>
              {statusActionText}
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * The corner and the padding beside it belong together: both are 40, so typed text ends where the
 * icon or button begins. The icon of 20 with a margin of 10 above it sits in the middle of the
 * corner's height of 40.
 */
const styles = StyleSheet.create({
  field: { minHeight: 60 },
  label: { marginTop: 2, marginBottom: 6 },
  outlined: { borderRadius: 8, borderWidth: 1, paddingStart: 16 },
  input: { minHeight: 20 },
  besideCorner: { paddingEnd: 40 },
  corner: { position: 'absolute', end: 0, bottom: 0, minWidth: 40, height: 40, alignItems: 'flex-end' },
  icon: { marginTop: 10, marginEnd: 10 },
  lineAction: { marginTop: 10 },
  status: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
  statusWithText: { marginBottom: 4 },
  statusText: { marginEnd: 3 },
});
