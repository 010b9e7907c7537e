import { useEffect, useId, useRef } from 'react';
import { type LayoutRectangle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { drawNode } from './draw-node';
import type { SvgNode, SvgNodeCallback } from './svg-node';
import { useSvgDocument } from './use-svg-document';

export interface SvgSource {
  /** Empty while the caller does not know it. */
  uri?: string;
}

export interface SvgProps {
  source?: SvgSource;
  /** The box, which the drawing fits into. */
  style?: StyleProp<ViewStyle>;
  /** "fill" covers the whole box and cuts off what stands out. */
  aspectMode?: 'fill';
  hideMask?: boolean;
  /** The drawing is there. */
  onLoad?: () => void;
  /** The document can't be had or read. */
  onError?: () => void;
  /** Rewrites the document's nodes. It is asked at every drawing, so it may answer by what is chosen at the time. */
  nodeCallback?: SvgNodeCallback;
  /** Where the drawing lies in the parent of its box. */
  onSvgLayout?: (frame: LayoutRectangle) => void;
  testID?: string;
  'aria-hidden'?: boolean;
}

/** Draws an SVG document from an address; nothing while it loads, or where there is none. */
export function Svg({
  source,
  style,
  aspectMode,
  hideMask = false,
  onLoad,
  onError,
  nodeCallback,
  onSvgLayout,
  ...box
}: SvgProps) {
  const document = useSvgDocument(source?.uri || undefined, onError);
  const scope = useId();
  const reportLoad = useRef(onLoad);
  reportLoad.current = onLoad;
  useEffect(() => {
    if (document) reportLoad.current?.();
  }, [document]);

  return (
    <View {...box} style={style} onLayout={onSvgLayout && (({ nativeEvent }) => onSvgLayout(nativeEvent.layout))}>
      {document && drawNode(inBox(document, aspectMode), source?.uri, { nodeCallback, hideMask, walk: {}, scope })}
    </View>
  );
}

/** The document's own size only says how its drawing is proportioned. */
function inBox(document: SvgNode, aspectMode: SvgProps['aspectMode']): SvgNode {
  const preserveAspectRatio = aspectMode === 'fill' ? 'xMidYMid slice' : 'xMidYMid meet';
  const size = { width: '100%', height: '100%', style: StyleSheet.absoluteFill };
  return { ...document, props: { ...document.props, ...size, preserveAspectRatio } };
}
