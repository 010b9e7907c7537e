import { useMemo, useRef, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useReportedBack } from '#/navigation/src/use-reported-back';
import { device } from '#/platform/src/device';
import { WebView } from '#/platform/src/web-view';
import type { PageEvent, PageMessage, WebViewHandle } from '#/platform/src/web-view/types';
import { Routes } from '#/services/src/routes';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { getCustomUserAgent } from '#/utils/src/version/custom-user-agent';
import { Color } from '#/zelkui/src/color';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Screen } from '../screen/screen';
import { DocumentLink } from './document-link';
import { handOver } from './hand-over';
import { LoadFailure } from './load-failure';
import { embeddedDocumentAddress, pageAddress } from './page-address';
import { pageScript } from './page-script';
import { type RightOfHeader, WebViewHeader } from './web-view-header';

export interface WebViewScreenProps {
  /** A plain address, or one behind "encodedURI/" or "fromConfig/". The share button takes its document from here. */
  uri?: string;
  /** Shown in place of `uri`. */
  source?: { uri: string; headers?: Record<string, string> };
  showHeader?: boolean;
  /** The light look, for pages outside a chat. */
  invert?: boolean;
  showBottomSafeArea?: boolean;
  showShareButton?: boolean;
  /** Names the shared document. */
  showShareButtonTitle?: string;
  /** For PDFs, which Android's web view can't draw by itself. */
  useAndroidEmbeddedPdfViewer?: boolean;
  leftIconName?: IconName;
  headerRightComponent?: RightOfHeader;
  /** Called by the back button once the page has nothing to go back to; without it the screen leaves. */
  onBackPress?: () => void;
  /** Back always calls `onBackPress`, whatever pages the person has been to. */
  closeOnBack?: boolean;
  isPrivate?: boolean;
  onLoadStart?: (event: PageEvent) => void;
  onLoad?: (event: PageEvent) => void;
  onLoadEnd?: (event: PageEvent) => void;
  onNavigationStateChange?: (event: PageEvent) => void;
  onError?: (event: PageEvent) => void;
  /** A text that a page posted, with that page's address: any page that is shown can post. */
  onMessage?: (message: PageMessage) => void;
  testID?: string;
}

function BrowserScreen({
  uri,
  source,
  showHeader = true,
  invert = false,
  showBottomSafeArea,
  showShareButton = false,
  showShareButtonTitle,
  useAndroidEmbeddedPdfViewer = false,
  leftIconName,
  headerRightComponent,
  onBackPress,
  closeOnBack = false,
  isPrivate,
  onLoadStart,
  onLoad,
  onLoadEnd,
  onNavigationStateChange,
  onError,
  onMessage,
  testID,
}: WebViewScreenProps) {
  const view = useRef<WebViewHandle>(null);
  const leave = useReportedBack();
  const [page, setPage] = useState({ isLoading: false, canGoBack: false });
  const [hasFailed, setFailed] = useState(false);
  const [isAtTop, setAtTop] = useState(false);
  const [userAgent] = useState(getCustomUserAgent);
  const [script] = useState(pageScript);
  const address = useMemo(() => pageAddress(uri), [uri]);
  const shown = source ?? { uri: useAndroidEmbeddedPdfViewer ? embeddedDocumentAddress(address) : address };

  const follow = (report?: (event: PageEvent) => void) => (event: PageEvent) => {
    // A step through the history shows at once what the view has kept.
    setPage({ isLoading: event.loading && !event.isBackForward, canGoBack: event.canGoBack });
    if (event.loading) setFailed(false);
    report?.(event);
  };
  const goBack = () => {
    if (!onBackPress) leave();
    else if (page.canGoBack && !closeOnBack) view.current?.goBack();
    else onBackPress();
  };
  const reload = () => view.current?.reload();
  const fail = (event: PageEvent) => {
    setFailed(true);
    onError?.(event);
  };
  useHardwareBack(() => {
    goBack();
    return true;
  });

  return (
    <Screen
      testID={testID}
      showBottomSafeArea={showBottomSafeArea}
      backgroundColor={backgroundOf(invert)}
      renderHeader={() =>
        // A page without the header has its own way out, unless it did not load.
        (showHeader || hasFailed) && (
          <WebViewHeader
            invert={invert}
            leftIconName={leftIconName}
            onBackPress={goBack}
            onReload={reload}
            document={showShareButton ? { address, title: showShareButtonTitle } : undefined}
            right={headerRightComponent}
          />
        )
      }
    >
      <ScrollView
        contentContainerStyle={styles.page}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        // It never turns: the page shows its own loading.
        refreshControl={
          device.os === 'ios' ? undefined : <RefreshControl refreshing={false} enabled={isAtTop} onRefresh={reload} />
        }
      >
        <WebView
          ref={view}
          uri={shown.uri}
          headers={source?.headers}
          isPrivate={isPrivate}
          applicationName={userAgent}
          injectedJavaScript={script}
          shouldLoad={(url) => !handOver(url, leave)}
          onLoadStart={follow(onLoadStart)}
          onLoad={follow(onLoad)}
          onLoadEnd={follow(onLoadEnd)}
          onError={follow(fail)}
          onNavigationChange={follow(onNavigationStateChange)}
          onMessage={onMessage}
          onScroll={(offset) => setAtTop(offset === 0)}
          pullToRefreshEnabled
          renderDocument={() => <DocumentLink address={shown.uri} />}
          renderError={() => <LoadFailure onRetry={reload} />}
          testID={testID && `${testID}.webview`}
          style={styles.page}
        />
      </ScrollView>
      <KeyboardSpacer />
      {page.isLoading && (
        <View style={styles.loading}>
          <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
        </View>
      )}
    </Screen>
  );
}

function backgroundOf(invert: boolean) {
  if (getEditionLook().webBar === 'brand') return Color.BrandPrimary;
  return invert ? Color.BackgroundNotChat : Color.BackgroundChat;
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  loader: { width: 80 },
});

/** The app's browser: one page, or a PDF, under the app's header. A screen, and part of the login and logout screens. */
export const WebViewScreen = mapNavigationToProps(
  [Routes.WebviewCard, Routes.WebviewModal],
  [
    'uri',
    'source',
    'showHeader',
    'invert',
    'showBottomSafeArea',
    'showShareButton',
    'showShareButtonTitle',
    'useAndroidEmbeddedPdfViewer',
    'leftIconName',
    'headerRightComponent',
    'onBackPress',
    'closeOnBack',
    'onLoadStart',
    'onLoad',
    'onLoadEnd',
    'onNavigationStateChange',
    'onError',
    'onMessage',
    'testID',
  ],
)(BrowserScreen);
