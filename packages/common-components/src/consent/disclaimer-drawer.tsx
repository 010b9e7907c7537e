import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PopupDrawer } from '#/zelkui/src/popup-drawer/popup-drawer';
import { useOwnRouteOpen } from './use-own-route-open';

export interface DisclaimerProps {
  /** Called once the screen is closed. */
  onDone?: () => void;
  onCancel?: () => void;
  title?: string;
  /** Markdown. */
  body?: string;
  submit_title?: string;
}

interface DisclaimerDrawerProps extends DisclaimerProps {
  drawerTitle?: string;
  /** Called while the screen is still open. */
  onAccept?: () => void;
}

/** A text that the member accepts before going on. */
export function DisclaimerDrawer({ onAccept, onDone, submit_title, title = '', ...rest }: DisclaimerDrawerProps) {
  const isOpen = useOwnRouteOpen();
  return (
    <PopupDrawer
      {...rest}
      title={title}
      submitTitle={submit_title || Container.getInstance(Ids.Content).getString('common.accept')}
      submitTestID="info_disclaimer_button"
      style={styles.text}
      onSubmit={(close) => {
        if (!isOpen()) return;
        onAccept?.();
        close();
        onDone?.();
      }}
    />
  );
}

const styles = StyleSheet.create({ text: { width: '90%' } });
