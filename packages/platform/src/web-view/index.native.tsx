import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { isPageAddress } from './is-page-address';
import type { PageEvent, WebViewProps } from './types';

export function WebView({
  ref,
  uri,
  headers,
  html,
  shouldLoad,
  onLoadStart,
  onLoad,
  onLoadEnd,
  onError,
  onNavigationChange,
  onMessage,
  onScroll,
  applicationName,
  isPrivate,
  isSoftwareDrawn,
  renderLoading,
  renderError,
  ...props
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  const announced = useRef<string>(undefined);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload: () => view.current?.reload(),
  }));

  /** The system leaves redirects out of its load starts, but asks for each of them whether it may load. */
  const announce = (event: PageEvent) => {
    if (announced.current !== event.url) onLoadStart?.(event);
    announced.current = event.url;
  };

  if (uri && !isPageAddress(uri)) {
    return (
      <View testID={props.testID} style={props.style}>
        {renderError?.()}
      </View>
    );
  }
  return (
    <NativeWebView
      {...props}
      ref={view}
      source={html === undefined ? { uri, headers } : { html }}
      // Without it the library opens all but web addresses by itself and asks nobody.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={(request) => {
        if (shouldLoad?.(request.url) === false) return false;
        // Frames inside the page, and the page given as `html`, have addresses like "about:srcdoc".
        if (!isPageAddress(request.url) && !request.url.startsWith('about:')) return false;
        // Android doesn't say which frame asks, whatever the types promise; of web addresses it asks for the page's only.
        if (request.isTopFrame !== false) announce(toPageEvent({ ...request, loading: true }));
        return true;
      }}
      onLoadStart={({ nativeEvent }) => announce(toPageEvent(nativeEvent))}
      onLoad={({ nativeEvent }) => onLoad?.(toPageEvent(nativeEvent))}
      onLoadEnd={({ nativeEvent }) => {
        announced.current = undefined;
        onLoadEnd?.(toPageEvent(nativeEvent));
      }}
      onError={({ nativeEvent }) => onError?.({ ...toPageEvent(nativeEvent), description: nativeEvent.description })}
      onNavigationStateChange={(navigation) => onNavigationChange?.(toPageEvent(navigation))}
      onMessage={({ nativeEvent: { data, url } }) =>
        onMessage?.({ data, url: /^http/.test(url) ? url : 'about:blank' })
      }
      onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      applicationNameForUserAgent={applicationName}
      incognito={isPrivate}
      androidLayerType={isSoftwareDrawn ? 'software' : 'none'}
      startInLoadingState={!!renderLoading}
      // Without one the library covers the page with a spinner on white at each reload.
      renderLoading={() => <>{renderLoading?.()}</>}
      renderError={renderError && (() => <>{renderError()}</>)}
      // Android gives a page the place without asking, once the app may know it.
      geolocationEnabled={false}
      javaScriptCanOpenWindowsAutomatically={html !== undefined}
      keyboardDisplayRequiresUserAction={false}
    />
  );
}

function toPageEvent(event: Omit<PageEvent, 'isBackForward'> & { navigationType?: string }): PageEvent {
  const { url, loading, canGoBack, navigationType } = event;
  return { url, loading, canGoBack, isBackForward: navigationType === 'backforward' };
}
