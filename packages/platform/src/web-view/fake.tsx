import { useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import type { PageEvent, WebViewProps } from './types';

let showFailure = (_hasFailed: boolean) => {};

export const fakeWebView = {
  /** Properties of the page that was drawn last. */
  shown: undefined as WebViewProps | undefined,
  wentBack: 0,
  reloads: 0,
  /** The page goes to an address; false when the app kept it from loading. */
  load(url: string, { canGoBack = false, isBackForward = false }: Partial<PageEvent> = {}): boolean {
    const { shouldLoad, onLoadStart, onLoad, onLoadEnd, onNavigationChange } = fakeWebView.shown ?? {};
    if (shouldLoad?.(url) === false) return false;
    const event = { url, canGoBack, isBackForward };
    onLoadStart?.({ ...event, loading: true });
    onLoad?.({ ...event, loading: false });
    onLoadEnd?.({ ...event, loading: false });
    onNavigationChange?.({ ...event, loading: false });
    return true;
  },
  /** The page does not load, until the app has it loaded again. */
  fail() {
    const { uri = '', onError, onLoadEnd } = fakeWebView.shown ?? {};
    const event = { url: uri, canGoBack: false, isBackForward: false, loading: false };
    onError?.({ ...event, description: 'offline' });
    onLoadEnd?.(event);
    showFailure(true);
  },
  reset() {
    Object.assign(fakeWebView, { shown: undefined, wentBack: 0, reloads: 0 });
  },
};

export function WebView(props: WebViewProps) {
  const [hasFailed, setFailed] = useState(false);
  showFailure = setFailed;
  fakeWebView.shown = props;
  useImperativeHandle(props.ref, () => ({
    goBack() {
      fakeWebView.wentBack += 1;
    },
    reload() {
      fakeWebView.reloads += 1;
      setFailed(false);
    },
  }));
  return (
    <View testID={props.testID} style={props.style}>
      {hasFailed && props.renderError?.()}
    </View>
  );
}
