/*
 * Draws the logout button and starts the logout when it is pressed. Whether the member has an
 * account is read from the store at the press, not at render, so the answer is current.
 */
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { handleLogout } from '../../services/home/home-actions';
import { getState } from '../../store/store-holder';
import { hasAccount } from '../../store/user/user-selectors';

const log = createLogger('app/src/screens/main-tabs/logout-button');

export function LogoutButton() {
  return (
    <Button type={ButtonType.Label} testID="account.logout" onPress={logOut} style={styles.button}>
      {Container.getInstance(Ids.Content).getString('common.logout', 'Log out')}
    </Button>
  );
}

function logOut(): void {
  // The button doesn't wait for the promise, so a rejection has to be caught here or it would go
  // unhandled.
  handleLogout(hasAccount(getState())).catch((error) => log.error('The member was not logged out in full', error));
}

const styles = StyleSheet.create({ button: { minWidth: 160, minHeight: 44, marginTop: 24 } });
