import CameraOff from 'lucide-react-native/icons/camera-off';
import type { ReactNode } from 'react';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { raiseAlert } from '../../alerts/raise-alert';
import { Screen } from '../../screen/screen';
import { messageOf } from '../camera-errors';

const log = createLogger('common-components/src/photo-upload/photo-take/camera-permission-screen');

/** Stands in the place of a camera that the app may not use. Its children are further buttons. */
export function CameraPermissionScreen({ onBack, children }: { onBack: () => void; children?: ReactNode }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <Screen invert renderHeader={() => <Header invert showBack onLeftIconPress={onBack} />}>
      <EmptyState
        illustration={<Illustration icon={CameraOff} />}
        title={content.getString('camera.permission.title') ?? ''}
        message={content.getString('plexa.photo_id_take.ios_persmission.body') ?? ''}
      />
      <ScreenFooter>
        <ZelkButton
          title={content.getString('plexa.photo_id_take.ios_persmission.open_settings')}
          onPress={handleOpenSettings}
        />
        {children}
      </ScreenFooter>
    </Screen>
  );
}

async function handleOpenSettings(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  try {
    // The system ends the app when a permission changes, and the member is to come back logged in.
    await Container.getInstance(Ids.EncryptionManager).setTokensAndSerialize();
    await links.openSettings();
  } catch (error) {
    log.info('The settings did not open', { reason: messageOf(error) });
    void raiseAlert({
      title: content.getString('camera.permission.no_settings.title') ?? '',
      message: content.getString('camera.permission.no_settings.body'),
    });
  }
}
