import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { PageEvent, WebViewProps } from './types';

export const fakeWebView = {
  /** Properties of the page that was drawn last. */
  shown: undefined as WebViewProps | undefined,
  wentBack: 0,
  reloads: 0,
  /** The page goes to an address; false when the app kept it from loading. */
  load(url: string, { canGoBack = false, isBackForward = false }: Partial<PageEvent> = {}): boolean {
    const { shouldLoad, onLoadStart, onLoadEnd, onNavigationChange } = fakeWebView.shown ?? {};
    if (shouldLoad?.(url) === false) return false;
    const event = { url, canGoBack, isBackForward };
    onLoadStart?.({ ...event, loading: true });
    onLoadEnd?.({ ...event, loading: false });
    onNavigationChange?.({ ...event, loading: false });
    return true;
  },
  reset() {
    Object.assign(fakeWebView, { shown: undefined, wentBack: 0, reloads: 0 });
  },
};

export function WebView(props: WebViewProps) {
  fakeWebView.shown = props;
  useImperativeHandle(props.ref, () => ({
    goBack() {
      fakeWebView.wentBack += 1;
    },
    reload() {
      fakeWebView.reloads += 1;
    },
  }));
  return <View testID={props.testID} style={props.style} />;
}
