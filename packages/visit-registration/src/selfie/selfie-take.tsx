/*
 * Takes the selfie with the front camera and hands it to the review route through openStage,
 * ignoring the route that PhotoTake passes along.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { PhotoTake } from '#/common-components/src/photo-upload/photo-take/photo-take';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { openStage } from '#/utils/src/flow-manager/open-stage';

/** The camera is on only while this screen is in front. */
export function SelfieTake() {
  // Turning false unmounts PhotoTake and leaves the black background; coming back from the review
  // mounts it afresh.
  const isFocused = useIsFocused();
  return (
    <View style={styles.camera}>
      {isFocused && (
        <PhotoTake
          cameraSide="front"
          showBackButton={false}
          goToNextStep={(_route, { pictureData }) => openStage(ROUTES.SELFIE_REVIEW, { pictureData })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ camera: { flex: 1, backgroundColor: 'black' } });
