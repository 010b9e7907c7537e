import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PageEvent {
  url: string;
  loading: boolean;
  canGoBack: boolean;
  /** Whether the person steps through the page's history. */
  isBackForward: boolean;
}

export interface PageMessage {
  data: string;
  /** Address of the page that posted it; "about:blank" for a page given as `html`. */
  url: string;
}

export interface WebViewHandle {
  goBack(): void;
  reload(): void;
}

/** An address, or a page of the app's own, which may open windows by itself. */
type PageSource =
  | { uri: string; headers?: Record<string, string>; html?: undefined }
  | { html: string; uri?: undefined; headers?: undefined };

export type WebViewProps = PageSource & {
  ref?: Ref<WebViewHandle>;
  /** Asked before each load; false keeps the page where it is. */
  shouldLoad?: (url: string) => boolean;
  /** Every address that starts to load, redirects included; "about:blank" for a page that a browser can't name. */
  onLoadStart?: (event: PageEvent) => void;
  onLoad?: (event: PageEvent) => void;
  /** Also after a failure. */
  onLoadEnd?: (event: PageEvent) => void;
  onError?: (event: PageEvent & { description: string }) => void;
  onNavigationChange?: (event: PageEvent) => void;
  /** Texts that a page posts with `ReactNativeWebView.postMessage`. */
  onMessage?: (message: PageMessage) => void;
  onScroll?: (offset: number) => void;
  injectedJavaScript?: string;
  /** Added to the browser's own user agent. */
  applicationName?: string;
  /**
   * The pages find no login that an earlier view has left, and leave none. A browser gives them the cookies that it has.
   */
  isPrivate?: boolean;
  /** Draws without the graphics chip on Android, for pages that flicker or crash with it. */
  isSoftwareDrawn?: boolean;
  renderLoading?: () => ReactNode;
  /** Stands in the place of a PDF in a browser, whose frames don't show one whole. */
  renderDocument?: () => ReactNode;
  /** Stands in the place of a page that did not load. A browser shows its own words there, and tells nobody. */
  renderError?: () => ReactNode;
  /** On iOS a pull at the top reloads the page; elsewhere the page has to stand in a scroll view that does it. */
  pullToRefreshEnabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};
