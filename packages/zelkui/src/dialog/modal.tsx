import { type ModalProps, Modal as PlatformModal, useWindowDimensions, View } from 'react-native';

/** The platform's modal, no wider than the app: a browser's covers the whole page, of which the app may be a column. */
export function Modal({ children, ...rest }: ModalProps) {
  const { width } = useWindowDimensions();
  return (
    <PlatformModal {...rest}>
      <View style={{ flex: 1, alignSelf: 'center', width }}>{children}</View>
    </PlatformModal>
  );
}
