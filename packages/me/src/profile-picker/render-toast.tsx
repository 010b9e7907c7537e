/*
 * Shows the provider's TabToastMessage as a toast while its flag is on. Dismissing clears the
 * message, and since the component observes it, the toast then disappears.
 */
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { memberProvider } from '#/utils/src/members/member-provider';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';

/** Confirms a switch of member, over a tab's content. */
export function renderToast(): ReactElement {
  // A component of its own, so that hooks and observing work though callers use a plain function.
  return <SwitchToast />;
}

const SwitchToast = observer(function SwitchToast() {
  const isEnabled = useLaunchdarklyBoolean('enable-profile-picker-toast', false);
  const message = memberProvider.TabToastMessage;
  if (!isEnabled || !message) return null;
  return (
    <View style={styles.overContent}>
      <ZelkToast key={message} message={message} onDismiss={handleDismissToast} />
    </View>
  );
});

function handleDismissToast(): void {
  runInAction(() => {
    memberProvider.TabToastMessage = undefined;
  });
}

/**
 * With pointerEvents off, touches pass through to the content underneath.
 */
const styles = StyleSheet.create({
  overContent: { position: 'absolute', start: 16, end: 16, bottom: 0, zIndex: 1000, pointerEvents: 'none' },
});
