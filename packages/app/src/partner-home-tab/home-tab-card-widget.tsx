/*
 * Draws a bordered card with a title line and a body line, each a Markdown text with an optional
 * icon, followed by the caller's children and an icon at the end. One local helper builds both
 * lines and puts a plain bar in place of the text while the card loads. The structure depends on
 * the two press handlers: if they are the same function, the whole card is one button, otherwise
 * each line is a button within a card that can itself be pressed.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color, type ColorName } from '#/zelkui/src/color';
import { useEntering } from '#/zelkui/src/dialog/use-entering';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown, type MarkdownProps } from '#/zelkui/src/markdown/markdown';
import { MovingView } from '#/zelkui/src/moving-view/moving-view';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface HomeTabCardWidgetProps {
  /** Both texts are Markdown. */
  titleText: string | undefined;
  secondaryText: string | undefined;
  titleRightIcon?: string;
  bodyRightIcon?: string;
  /** Stands at the card's end, at half its height. */
  endIcon?: ReactNode;
  /** Also for a press anywhere on the card outside its second line. */
  onTitlePress: () => void;
  /**
   * Compared with `onTitlePress` by identity. Two separate arrow functions that do the same still
   * make two buttons, so pass the very same function to get one.
   */
  onSecondaryPress: () => void;
  /** A link in a text runs its line's action and is not opened. */
  overrideTextLinks?: boolean;
  /**
   * Replaces only the two texts; icons, children and both actions stay in place.
   */
  isLoading?: boolean;
  /** Replaces the outer margins. */
  styles?: StyleProp<ViewStyle>;
  backgroundColor?: ColorName;
  testID?: string;
  children?: ReactNode;
}

/** The frame of the home tab's small cards. With one action for both lines it is one button, otherwise two. */
export function HomeTabCardWidget(props: HomeTabCardWidgetProps) {
  const { titleRightIcon, onTitlePress, onSecondaryPress, overrideTextLinks, isLoading } = props;
  const theme = useTheme();
  const entering = useEntering('grow');
  const border = colorFromTheme(theme, Color.GeneralBorder);
  // The end icon is positioned absolutely and takes no room in the layout, so the padding has to
  // keep the text clear of it: of the 44 points, 16 are its distance from the edge and 28 are left
  // for the icon and a gap.
  const box = [
    styles.card,
    !!titleRightIcon && styles.withIcon,
    !!props.endIcon && styles.withEndIcon,
    { borderColor: border, backgroundColor: colorFromTheme(theme, props.backgroundColor) },
  ];

  // `text` is spread last, so a line's own Markdown props win over the ones set here.
  const line = (text: MarkdownProps, icon: string | undefined, bar: ViewStyle, onPress: () => void) => (
    <View style={styles.line}>
      <View style={styles.text}>
        {isLoading ? (
          <View testID="card_placeholder" style={[bar, { backgroundColor: border }]} />
        ) : (
          <Markdown
            typo={Typography.SystemInfo}
            replaceLinksOnPress={overrideTextLinks}
            additionalFuncOnLinksPress={overrideTextLinks ? onPress : undefined}
            {...text}
          />
        )}
      </View>
      {!!icon && <Icon name={icon} size={20} color={Color.TextGeneral} />}
    </View>
  );
  const title = { children: props.titleText, isTextWithDirection: false };
  const body = { children: props.secondaryText, color: Color.TextGeneralSecondary };
  const first = line(title, titleRightIcon, styles.titleBar, onTitlePress);
  const second = line(body, props.bodyRightIcon, styles.bodyBar, onSecondaryPress);
  const rest = (
    <>
      {props.children}
      {props.endIcon && <View style={styles.end}>{props.endIcon}</View>}
    </>
  );

  // As one button, a loading card has only bars and no text to read out, so the title becomes its
  // label. As two, the outer touchable is kept from screen readers and focus, which leaves just
  // the lines as buttons, and it doesn't dim when pressed. The arrow functions keep the press
  // event from reaching the handlers as an argument.
  return (
    <MovingView testID={props.testID} style={[props.styles ?? styles.margins, entering]}>
      {onTitlePress === onSecondaryPress ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={isLoading ? props.titleText : undefined}
          style={box}
          onPress={() => onTitlePress()}
        >
          {first}
          {second}
          {rest}
        </Touchable>
      ) : (
        <Touchable accessible={false} focusable={false} activeOpacity={1} style={box} onPress={() => onTitlePress()}>
          <Touchable accessibilityRole="button" style={styles.target} onPress={() => onTitlePress()}>
            {first}
          </Touchable>
          <Touchable accessibilityRole="button" style={styles.target} onPress={() => onSecondaryPress()}>
            {second}
          </Touchable>
          {rest}
        </Touchable>
      )}
    </MovingView>
  );
}

/**
 * A line needs only 28 points, but as a button of its own it gets at least 44, so that two
 * neighbours stay easy to hit.
 */
const styles = StyleSheet.create({
  margins: { marginTop: 20, marginHorizontal: 16 },
  card: { padding: 16, borderWidth: 1, borderRadius: 10 },
  withIcon: { padding: 12, paddingTop: 8 },
  withEndIcon: { paddingEnd: 44 },
  end: { position: 'absolute', top: 0, bottom: 0, end: 16, justifyContent: 'center' },
  target: { justifyContent: 'center', minHeight: 44 },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, minHeight: 28 },
  text: { flex: 1 },
  titleBar: { width: '50%', height: 14, borderRadius: 7, opacity: 0.5 },
  bodyBar: { width: '80%', height: 10, borderRadius: 5 },
});
