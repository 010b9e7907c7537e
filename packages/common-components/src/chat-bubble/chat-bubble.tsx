/*
 * Draws the coloured shape that other bubbles put their content in. The speaker flags pick the
 * colour and the side, while the sender flags and the layout direction pick the margins through
 * the two helpers. The caller's style comes last in the list and the remaining view props are
 * spread after the own ones, so both can override what is set here.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Color, type ColorName } from '#/zelkui/src/color';
import { View, type ViewProps } from '#/zelkui/src/view/view';
import { getContainerBottomMargin, getContainerTopMargin } from './bubble-margins';

/**
 * `SpeechBubble` uses this and the horizontal padding as negative margins to let children reach
 * the edges, so the styles and the exports must keep the same values.
 */
export const BUBBLE_PADDING_VERTICAL = 15;
export const BUBBLE_PADDING_HORIZONTAL = 25;
export const BUBBLE_RADIUS = 25;

/** The first that is true holds; with none the bubble is the interviewer's. */
interface Speaker {
  isUser?: boolean;
  isWarning?: boolean;
  isDoctor?: boolean;
  isNotifier?: boolean;
}

export interface ChatBubbleProps extends ViewProps, Speaker {
  isSameSender?: boolean;
  /** Belongs to the history that the list adds at its far end. */
  isPreviousMessage?: boolean;
  source?: string;
}

/** The shape under whatever is said in a chat. Its square corner points at the speaker's side. */
export const ChatBubble = memo(function ChatBubble({
  isUser,
  isWarning,
  isDoctor,
  isNotifier,
  isSameSender,
  isPreviousMessage,
  source,
  style,
  ...view
}: ChatBubbleProps) {
  const isRtl = layoutDirection.isRTL();
  const color = colorOf({ isUser, isWarning, isDoctor, isNotifier });
  // From left to right, a new bubble of the same sender gets 10 above and 0 below. One from the
  // history gets 20 above and -10 below, which pulls the next one up to the same distance of 10.
  const margins = {
    marginTop: getContainerTopMargin(isSameSender, isRtl, isPreviousMessage),
    marginBottom: getContainerBottomMargin(isSameSender, isRtl, isPreviousMessage),
  };
  return (
    <View
      testID={source ? `chat_bubble_${source}` : 'chat_bubble'}
      backgroundColor={color}
      style={[
        styles.bubble,
        isUser ? styles.own : styles.other,
        color === Color.MenuBubble && styles.notifier,
        margins,
        style,
      ]}
      {...view}
    />
  );
});

/**
 * The order decides when several flags are set: a user's bubble keeps the user's colour even if
 * `isNotifier` is true too, and then also keeps the normal padding, as that depends on the colour
 * chosen here.
 */
function colorOf({ isUser, isWarning, isDoctor, isNotifier }: Speaker): ColorName {
  if (isUser) return Color.ChatUserBubble;
  if (isWarning) return Color.GeneralSubtle;
  if (isDoctor) return Color.BrandSecondary;
  return isNotifier ? Color.MenuBubble : Color.ChatZelkBubble;
}

/**
 * The shared style rounds two corners and `own` or `other` a third: the bottom end stays square
 * for the user, the top start for others. Start and end follow the layout direction.
 */
const styles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    paddingVertical: BUBBLE_PADDING_VERTICAL,
    paddingHorizontal: BUBBLE_PADDING_HORIZONTAL,
    borderBottomStartRadius: BUBBLE_RADIUS,
    borderTopEndRadius: BUBBLE_RADIUS,
  },
  own: { alignSelf: 'flex-end', borderTopStartRadius: BUBBLE_RADIUS },
  other: { alignSelf: 'flex-start', borderBottomEndRadius: BUBBLE_RADIUS },
  notifier: { paddingVertical: 10, paddingHorizontal: 20 },
});
