/*
 * Tells the member that the camera may not be used and offers a way to the settings, with room for
 * a caller's further buttons. It keeps no state and doesn't look whether the permission has
 * changed: whoever renders it decides when it goes.
 */
import CameraOff from 'lucide-react-native/icons/camera-off';
import type { ReactNode } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { openPermissions } from '../../alerts/open-permissions';
import { Screen } from '../../screen/screen';

interface CameraPermissionScreenProps {
  /** Without it there is no header, for a camera below that of another screen. */
  onBack?: () => void;
  /** Further buttons. */
  children?: ReactNode;
}

/** Stands in the place of a camera that the app may not use. */
export function CameraPermissionScreen({ onBack, children }: CameraPermissionScreenProps) {
  const content = Container.getInstance(Ids.Content);
  // Header and top inset depend together on `onBack`: without it `renderHeader` is undefined and
  // no inset is forced.
  return (
    <Screen
      invert
      forceInsetTop={!!onBack}
      renderHeader={onBack && (() => <Header invert showBack onLeftIconPress={onBack} />)}
    >
      <EmptyState
        illustration={<Illustration icon={CameraOff} />}
        title={content.getString('camera.permission.title', '')}
        message={content.getString('plexa.photo_id_take.ios_persmission.body', '')}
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

/**
 * Needs nothing from the props, so it stands outside the component, and it reads its texts only at
 * the press.
 */
function handleOpenSettings(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  return openPermissions({
    title: content.getString('camera.permission.no_settings.title', ''),
    message: content.getString('camera.permission.no_settings.body'),
  });
}
