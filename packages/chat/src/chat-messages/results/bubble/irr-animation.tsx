import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { NavService } from '#/navigation/src/nav-service';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import type { BubbleProps } from '../../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../../constants';
import { reportOf } from '../irr-screen/irr-params';

const log = createLogger('chat/src/chat-messages/results/bubble/irr-animation');

/** A player that never reports its end, as in the background, keeps the results back no longer than this. */
const LONGEST_PLAY = 10_000;

type IrrAnimationProps = BubbleProps<typeof UICanvasTypes.RESULTS_ANIMATION>;

/** Plays when results arrive, holds the chat meanwhile, and then opens them. Results of the history open nothing. */
export function IrrAnimation(props: IrrAnimationProps) {
  return props.skipAnimation ? null : <Playing {...props} />;
}

function Playing(props: IrrAnimationProps) {
  const isStill = useReducedMotion();
  const hasEnded = useRef(false);
  const onAnimationFinish = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    // This also takes the row out of the chat, so it can't be drawn and played a second time.
    props.resolve?.();
    navigateToResultScreen(props);
  };
  const giveUp = useEvent(onAnimationFinish);
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), isStill ? 0 : LONGEST_PLAY);
    return () => clearTimeout(timer);
  }, [isStill]);
  useEffect(() => {
    // The report's code arrives while the animation plays. Should it not, the screen asks for it again.
    import('../irr-screen/irr-screen').catch((error) => log.warn('The report was not fetched ahead', error));
  }, []);

  if (isStill) return null;
  return (
    <View testID="irr.animation.container" style={styles.container}>
      <Lottie
        source={LottieAnimations.Results}
        loop={false}
        onAnimationFinish={onAnimationFinish}
        style={styles.size}
      />
    </View>
  );
}

function navigateToResultScreen(props: IrrAnimationProps): void {
  if (!props.isTamsicResult) {
    void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.INTERVIEW_COMPLETE);
    props.onIRRPress(reportOf(props));
    return;
  }
  const [result] = props.results ?? [];
  if (!result) return;
  const { longDescription, title, risk } = result;
  NavService.navigate(Routes.CovidResult, { longDescription, title, risk, ctaData: props.ctaData });
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center' },
  size: { width: 375, height: 350 },
});
