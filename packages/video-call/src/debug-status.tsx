import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { globalStreamCall, globalStreamClient } from './call-state';
import { useSubject } from './use-subject';
import { videoConnection } from './video-connection';

/** For developers, behind its flag. */
export function DebugStatus({ userId }: { userId: string | null }) {
  const { top } = useSafeAreaInsets();
  const isEnabled = useSubject(videoConnection.isEnabled);
  const client = useSubject(globalStreamClient);
  const call = useSubject(globalStreamCall);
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
    </View>
  );
}

const styles = StyleSheet.create({ box: { backgroundColor: 'cyan' } });
