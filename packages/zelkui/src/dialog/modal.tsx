import { useEffect } from 'react';
import { type ModalProps, Modal as PlatformModal, useWindowDimensions, View } from 'react-native';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';

type Props = Omit<ModalProps, 'onRequestClose'> & { onRequestClose?: () => void };

let openModals = 0;

/** One lies over the topmost screen, of which navigation doesn't know. */
export const isModalOpen = (): boolean => openModals > 0;

/** The platform's modal, no wider than the app: a browser's covers the whole page, of which the app may be a column. */
export function Modal({ children, onRequestClose, ...rest }: Props) {
  const { width } = useWindowDimensions();
  // While it fades out it is closed already.
  const isOpen = rest.visible !== false;
  const close = isOpen ? onRequestClose : undefined;
  useEffect(() => {
    if (!isOpen) return;
    openModals += 1;
    return () => {
      openModals -= 1;
    };
  }, [isOpen]);
  return (
    <PlatformModal {...rest} onRequestClose={close}>
      <ClosedByBack onClose={close} />
      <View style={{ flex: 1, alignSelf: 'center', width }}>{children}</View>
    </PlatformModal>
  );
}

/** Android hands its back key to the modal itself. A browser's Back comes here, and must not reach the screen below. */
function ClosedByBack({ onClose }: { onClose: (() => void) | undefined }) {
  useHardwareBack(() => {
    onClose?.();
    return true;
  });
  return null;
}
