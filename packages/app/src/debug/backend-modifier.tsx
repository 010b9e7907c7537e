/*
 * Draws a text field for each entry of BACKENDS, with buttons to log out, to open the debug screen
 * and to put the addresses to use. The addresses live in component state: they are read on mount,
 * changed by typing, and reach the configuration and the key-value store only when Use is pressed.
 * Leaving before that drops the edits.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Card } from '#/zelkui/src/card/card';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { logout } from '../actions/auth';
import { dispatch } from '../store/store-holder';
import { tokens } from '../utils/encryption-manager/tokens';
import { applyBackendAddresses, BACKENDS, type BackendAddresses, readBackendAddresses } from './backend-addresses';

const log = createLogger('app/src/debug/backend-modifier');

/** On an employee's welcome screen: points the app at other deployments of three services. */
export function BackendModifier() {
  // Empty until the addresses have been read, which is why each field falls back to an empty text.
  const [addresses, setAddresses] = useState<BackendAddresses>({});

  useEffect(() => {
    // A store that can't be read does not reject here: readStored logs the error and the
    // configured address is shown instead.
    void readBackendAddresses().then(setAddresses);
  }, []);

  // The configuration has changed by the time the alert opens, while the writes to the store may
  // still be running. With an emptied main address the alert says 'reset', because the build's own
  // address takes its place.
  const use = () => {
    applyBackendAddresses(addresses);
    alerts.alert(`OK. server URL is now ${addresses.url || 'reset'}`);
  };

  const buttons = [
    { id: 'logout', title: 'Log Out', onPress: logOut },
    { id: 'debug', title: 'Debug Info', onPress: () => NavService.navigate(Routes.DebugInformation) },
    { id: 'use', title: 'Use', onPress: use },
  ];

  return (
    <Card style={styles.panel}>
      {BACKENDS.map(({ id, label }) => (
        <FormField key={id} label={label}>
          {({ color, width }) => (
            <DecoratedTextInput
              testID={`backendmodifier.input.${id}`}
              accessibilityLabel={label}
              value={addresses[id] ?? ''}
              onChangeText={(address) => setAddresses((former) => ({ ...former, [id]: address.trim() }))}
              autoCapitalize="none"
              spellCheck={false}
              returnKeyType="done"
              decorColor={color}
              decorWidth={width}
            />
          )}
        </FormField>
      ))}
      <View style={styles.buttons}>
        {buttons.map(({ id, ...button }) => (
          <ZelkButton key={id} testID={`backendmodifier.${id}`} variant={ButtonVariant.Outlined} {...button} />
        ))}
      </View>
    </Card>
  );
}

/**
 * The tokens are cleared without waiting for the dispatched logout, and a failure to clear them is
 * only logged.
 */
function logOut(): void {
  dispatch(logout());
  tokens.clearTokens().catch((error) => log.error('could not clear local tokens', error));
}

const styles = StyleSheet.create({
  panel: { gap: Spacing.betweenFields, marginBottom: Spacing.underHeader },
  buttons: { gap: Spacing.betweenCards },
});
