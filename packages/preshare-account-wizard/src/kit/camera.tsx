import { NavigationContext } from '@react-navigation/core';
import { useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhotoTake, type PhotoTakeProps } from '#/common-components/src/photo-upload/photo-take/photo-take';
import { useRouteParameters } from '#/decorators/src/use-route-parameters';

interface CameraProps extends Pick<PhotoTakeProps, 'cameraSide' | 'withCenterMarker'> {
  /** The route that shows the picture. It gets this screen's parameters too. */
  review: string;
}

/** The camera of a wizard. It is on only while its screen is in front. */
export function Camera({ review, ...camera }: CameraProps) {
  const isFocused = useIsFocused();
  const navigation = useContext(NavigationContext);
  const params = useRouteParameters();
  return (
    <View style={styles.camera}>
      {isFocused && (
        <PhotoTake {...camera} goToNextStep={(_, picture) => navigation?.navigate(review, { ...params, ...picture })} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ camera: { flex: 1, backgroundColor: 'black' } });
