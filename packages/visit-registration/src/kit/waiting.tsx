import { StyleSheet, View } from 'react-native';
import { BusyIndicator } from '#/common-components/src/location-selector/busy-indicator';
import { AccountCompletionContainer } from './account-completion-container';

/** A screen that only waits. The header above it still leads out. */
export function Waiting() {
  return (
    <AccountCompletionContainer>
      <View style={styles.middle}>
        <BusyIndicator />
      </View>
    </AccountCompletionContainer>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
