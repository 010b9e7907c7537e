import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { debugNotes } from './debug-notes';
import { useActiveCall, useStreamClient, useStreamEnabled } from './use-calls';
import { useSubject } from './use-subject';

/** For developers, behind its flag. */
export function DebugStatus({ userId }: { userId: string | null }) {
  const { top } = useSafeAreaInsets();
  const [isEnabled] = useStreamEnabled();
  const client = useStreamClient();
  const [call] = useActiveCall();
  const lines = [
    'STREAM DEBUG',
    `Is enabled: ${isEnabled}`,
    `User Id: ${userId}`,
    `Client Exists: ${!!client}`,
    `Active call Id: ${call?.id}`,
  ];
  return (
    <View style={[styles.box, { paddingTop: top }]}>
      <Text>{lines.join('\n')}</Text>
      <LatestNote />
    </View>
  );
}

const SHORT = 1500;
const LONG = 2750;
const GROUNDS = { success: 'lightgreen', failure: 'salmon' };

function LatestNote() {
  const latest = useSubject(debugNotes);
  const [past, setPast] = useState(latest);
  useEffect(() => {
    const timer = setTimeout(() => setPast(latest), latest?.outcome ? LONG : SHORT);
    return () => clearTimeout(timer);
  }, [latest]);
  if (!latest || latest === past) return null;
  return <Text style={latest.outcome && { backgroundColor: GROUNDS[latest.outcome] }}>{latest.text}</Text>;
}

const styles = StyleSheet.create({ box: { backgroundColor: 'cyan' } });
