import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

interface LateContentProps {
  /** Names what is shown; nothing when nothing is. */
  id: string | undefined;
  /** It stands below what it moves. */
  isLast?: boolean;
  children: ReactNode;
}

/** Until somebody who was about to press has seen that things have moved, in milliseconds. */
const REACTION = 400;

/**
 * For what comes, changes or goes while the screen is in use, and so moves what stands beside it. For a moment nothing
 * there can be pressed: the finger that is on its way meant what was there before.
 */
export function LateContent({ id, isLast = false, children }: LateContentProps) {
  const { height } = useWindowDimensions();
  const [seen, setSeen] = useState(id);
  useEffect(() => {
    if (id === seen) return;
    const reaction = setTimeout(() => setSeen(id), REACTION);
    return () => clearTimeout(reaction);
  }, [id, seen]);
  return (
    <View style={styles.above}>
      {children}
      {/* A phone would leave out a view that shows nothing. */}
      {id !== seen && <View collapsable={false} style={[styles.cover, isLast ? styles.up : styles.down, { height }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  above: { zIndex: 1 },
  cover: { position: 'absolute', start: 0, end: 0 },
  down: { top: 0 },
  up: { bottom: 0 },
});
