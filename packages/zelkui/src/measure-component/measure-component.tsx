import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';

export interface MeasureHandle {
  /** Lays the element out off screen at this width. */
  getDimensions(element: ReactNode, width: number): Promise<{ width: number; height: number }>;
}

interface Request {
  id: number;
  element: ReactNode;
  width: number;
  resolve: (size: LayoutRectangle) => void;
}

/** Draws nothing that is seen. Whoever animates a panel learns its height here first. */
export function MeasureComponent({ onRef }: { onRef: (handle: MeasureHandle) => void }) {
  const [requests, setRequests] = useState<Request[]>([]);
  const lastId = useRef(0);
  const reportHandle = useRef(onRef);

  useEffect(() => {
    reportHandle.current({
      getDimensions: (element, width) =>
        new Promise((resolve) => {
          lastId.current += 1;
          const request = { id: lastId.current, element, width, resolve };
          setRequests((others) => [...others, request]);
        }),
    });
  }, []);

  return requests.map(({ id, element, width, resolve }) => (
    <View
      key={id}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      pointerEvents="none"
      style={[styles.hidden, { width }]}
      onLayout={({ nativeEvent }) => {
        resolve(nativeEvent.layout);
        setRequests((others) => others.filter((request) => request.id !== id));
      }}
    >
      {element}
    </View>
  ));
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', top: 0, start: 0, opacity: 0, zIndex: -1 } });
