/*
 * Covers the window with an animation while a chat has no data, then fades out and stays hidden
 * once the emptiness flag changes. On failure the animation plays once, and its end starts a pause
 * after which the retry block appears. Pressing retry hides the block, awaits the caller's handler
 * and shows the block again if the failure still stands. The fade lives in a hook of its own,
 * which remembers the first value of the flag and reports when the view is hidden.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, LayoutAnimation, StyleSheet, useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { isPartner } from '#/wire/src/editions';
import { Color } from '../color';
import { Lottie } from '../lottie/lottie';
import { LottieAnimations } from '../lottie/lottie-animations';
import { colorFromTheme } from '../style/color-from-theme';
import { RetryState, type RetryTexts } from './retry-state';

export interface ChatEmptyListViewProps extends RetryTexts {
  /** Nothing has arrived yet. Any change takes the view away for good. */
  isEmptyChat: boolean;
  failedToInitChat?: boolean;
  /**
   * May return a promise, which is awaited; a rejection is logged and goes no further. Without
   * this handler a press on retry changes nothing.
   */
  onRetryLoadChatPress?: () => unknown;
  onGoBack?: () => void;
  renderHeader?: () => ReactNode;
  /** On light ground. */
  invert?: boolean;
}

const logger = createLogger('zelkui/src/chat-empty-list-view/chat-empty-list-view');

/**
 * Serves as the wait before the retry block, the length of its layout animation and the delay
 * before the fade.
 */
const PAUSE = 500;
const FADING = 300;

/** Covers a screen until its data is there, and offers another try when it does not come. */
export function ChatEmptyListView({
  isEmptyChat,
  failedToInitChat = false,
  onRetryLoadChatPress,
  onGoBack,
  renderHeader,
  invert = false,
  ...texts
}: ChatEmptyListViewProps) {
  const theme = useTheme();
  const window = useWindowDimensions();
  const { opacity, isHidden } = useFadeOut(isEmptyChat);
  const [showRetryState, setShowRetryState] = useState(false);
  // A retry goes on after an await with the props of the render it was pressed in, so it reads the
  // latest failure flag from this ref.
  const hasFailed = useRef(failedToInitChat);
  hasFailed.current = failedToInitChat;
  // Must stay below the hooks, which have to run in the same order on each render.
  if (isHidden) return null;

  const isInPartnerEdition = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  // Partners' ground is pale whichever look is asked for.
  const isLight = invert || isInPartnerEdition;
  const ground = isInPartnerEdition ? Color.BackgroundWarning : invert ? Color.GeneralSubtle : Color.BackgroundChat;
  const animations = isLight ? onLightGround : onColouredGround;

  const showRetry = (isShown: boolean) => {
    // Has to come before the state change, as it animates the next layout.
    LayoutAnimation.configureNext(LayoutAnimation.create(PAUSE, 'easeOut', 'opacity'));
    setShowRetryState(isShown);
  };
  const retry = async () => {
    if (!onRetryLoadChatPress) return;
    showRetry(false);
    try {
      await onRetryLoadChatPress();
    } catch (error) {
      logger.warn('Another try to load failed', error);
    }
    // The failure's animation has played and will not end a second time.
    if (hasFailed.current) showRetry(true);
  };

  return (
    <Animated.View
      style={[
        styles.cover,
        { width: window.width, height: window.height, backgroundColor: colorFromTheme(theme, ground), opacity },
      ]}
    >
      {renderHeader?.()}
      <Lottie
        source={failedToInitChat ? animations.failed : animations.loading}
        loop={!failedToInitChat}
        onAnimationFinish={() => {
          // The last argument is handed to showRetry as isShown.
          if (failedToInitChat) setTimeout(showRetry, PAUSE, true);
        }}
        style={styles.animation}
      />
      {showRetryState && failedToInitChat && (
        <RetryState {...texts} isLight={isLight} onRetry={retry} onGoBack={onGoBack} />
      )}
    </Animated.View>
  );
}

const onColouredGround = { loading: LottieAnimations.ChatLoading, failed: LottieAnimations.ChatLoadingFailure };
const onLightGround = {
  loading: LottieAnimations.ChatLoadingInvert,
  failed: LottieAnimations.ChatLoadingFailureInvert,
};

/** Begins when the value changes for the first time. */
function useFadeOut(value: boolean) {
  // Never updated, so the comparison is with the value at mount, not with the previous render.
  const first = useRef(value);
  const [opacity] = useState(() => new Animated.Value(1));
  const [isHidden, setHidden] = useState(false);
  const isLeaving = value !== first.current;
  // There is no cleanup: if the value changes back during the fade, the animation runs on and
  // still hides the view.
  useEffect(() => {
    if (!isLeaving) return;
    // Hidden after 500 + 300 = 800 ms.
    const fading = { toValue: 0, delay: PAUSE, duration: FADING, easing: Easing.inOut(Easing.ease) };
    Animated.timing(opacity, { ...fading, useNativeDriver: true }).start(() => setHidden(true));
  }, [isLeaving, opacity]);
  return { opacity, isHidden };
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, zIndex: 10, alignItems: 'center' },
  animation: { width: 140, marginTop: 32 },
});
