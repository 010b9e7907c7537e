import type { ParamListBase, RouteConfigComponent } from '@react-navigation/core';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ContextType } from '#/services/src/enumerations/context-types';

/** A screen may carry options of its own, as lazily loaded ones do. */
export type ScreenComponent = NonNullable<RouteConfigComponent<ParamListBase, string>['component']> & {
  screenOptions?: { gestureEnabled?: boolean };
};

export interface ScreenMetadata {
  /** Set as the analytics context whenever the screen becomes current. */
  context?: ContextType | ((params: object | undefined) => ContextType | undefined);
  /** Reports the screen view in place of the standard event. */
  replaceTrack?: (params: { currentScreen: string; prevScreen: string }) => void;
  specialTransition?: 'modalFade' | 'fadeInFromCenter';
  /** A popup, drawer or sheet: the screen below stays visible, and each request opens one of its own. */
  isTransparentModal?: boolean;
}

export interface ScreenEntry {
  /** Null for a name without a screen. */
  componentProvider: ScreenComponent | null;
  metadata: ScreenMetadata;
  options?: NativeStackNavigationOptions;
  /** Parameters that the screen gets at every showing. */
  navParams?: object;
}
