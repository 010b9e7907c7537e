import { type CSSProperties, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { returnToAppEntry } from '../app-entry';
import { useEvent } from '../effect-event/use-event';
import { EmbeddedPage } from './embedded-page';
import { isPageAddress } from './is-page-address';
import type { WebViewProps } from './types';

/** A frame. Headers, scripts and a user agent of its own can't be given to a page in one. */
export function WebView(props: WebViewProps) {
  const { uri, testID, style, renderDocument, renderError } = props;
  if (!uri || (isPageAddress(uri) && !isPdf(uri))) return <Frame key={props.html} {...props} />;
  return (
    <View testID={testID} style={[{ flex: 1 }, style]}>
      {isPageAddress(uri) ? renderDocument?.() : renderError?.()}
    </View>
  );
}

/** In a frame an iPhone draws a PDF's first page alone, and Chrome none at all where the frame is a sandbox. */
const isPdf = (uri: string) => /^[^?#]+\.pdf($|[?#])/i.test(uri);

function Frame({ ref, uri, html, renderLoading, testID, style, ...listeners }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  const [page] = useState(
    () =>
      new EmbeddedPage(window.origin, (address) => {
        if (frame.current && isPageAddress(address)) frame.current.src = address;
      }),
  );
  useImperativeHandle(ref, () => ({ goBack: () => page.goBack(listeners), reload: () => page.reload(listeners) }));

  const end = useEvent(() => page.end(listeners));
  const open = useEvent((address?: string) => page.open(address ?? 'about:blank', listeners));
  const receive = useEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow) return;
    // A page given as `html` has the app's own origin, and no address.
    const origin = html !== undefined && event.origin === window.origin ? 'null' : event.origin;
    page.receive({ data: event.data, origin }, listeners);
  });
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  const stopLoading = useEvent(() => {
    setIsLoading(false);
    // What the page has reported of itself may still be on its way.
    setTimeout(end);
  });
  useLayoutEffect(() => open(uri), [uri]);
  useEffect(() => returnToAppEntry, []);

  return (
    <View testID={testID} style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        title={uri ?? 'page'}
        {...(html === undefined ? { src: uri } : { srcDoc: html })}
        sandbox={SANDBOX}
        // No page needs the camera, the microphone or the place, which the person may have allowed to the app.
        allow="payment; clipboard-write"
        style={frameStyle}
        onLoad={stopLoading}
      />
      {isLoading && renderLoading?.()}
    </View>
  );
}

/**
 * Pages and the frames in them keep their origins, without which they lose their cookies and can't be told apart. A page
 * given as `html` thereby has the app's origin. The app's policy holds for it too: only the app's own scripts run there.
 */
const SANDBOX =
  'allow-same-origin allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';
const frameStyle: CSSProperties = { flex: 1, width: '100%', border: 0 };
