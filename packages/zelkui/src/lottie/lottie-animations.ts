import type { AnimationMaker } from './animation-data';
import { driftingDiscs } from './animations/backgrounds';
import { orvaneCreshLoader, pravelLoader, wendrilLoader, zelkLoader } from './animations/brands';
import { breathingDots, dotsOverChat, heartbeat, searchingGlass, turningArc } from './animations/busy';
import { answers, conversation, entering, floating, visit } from './animations/carousel';
import { chatLoading, chatLoadingFailure, chatLoadingFailureInvert, chatLoadingInvert } from './animations/chat';
import { gatheringCrowd } from './animations/results';

/** The app's animations by name. Each is drawn when it is first shown. */
export const LottieAnimations = {
  MeSectionBackground: driftingDiscs,
  Avatar: heartbeat,
  Results: gatheringCrowd,
  ChatHeader: driftingDiscs,
  BusyIndicator: turningArc,
  pellorThinkingLong: breathingDots,
  pellorThinkingShort: breathingDots,
  ChatLoading: chatLoading,
  ChatLoadingInvert: chatLoadingInvert,
  ChatLoadingFailure: chatLoadingFailure,
  ChatLoadingFailureInvert: chatLoadingFailureInvert,
  ChatLoadMore: dotsOverChat,
  SearchIcon: searchingGlass,
  IndonesianLoader: heartbeat,
  CarouselFirstEnter: entering(conversation),
  CarouselFirstLoop: floating(conversation),
  CarouselSecondEnter: entering(answers),
  CarouselSecondLoop: floating(answers),
  CarouselThirdEnter: entering(visit),
  CarouselThirdLoop: floating(visit),
  EmptySearchLoop: searchingGlass,
  CarePlanLoader: heartbeat,
  Zelk2Loader: pravelLoader,
  ZelkLoader: zelkLoader,
  OrvaneCreshLoader: orvaneCreshLoader,
  WendrilLoader: wendrilLoader,
} satisfies Record<string, AnimationMaker>;
