import { StyleSheet, View } from 'react-native';
import { CardFrame } from '#/common-components/src/photo-upload/card-frame';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonComponent } from '../../button-component';
import { isPhotoUri } from '../upload-photo';

interface ImagePlaceholderProps {
  /** An address, or the picture itself in base64; empty while there is none. */
  uri: string;
  title: string | undefined;
  isError: boolean;
  /** Opens the camera, which also leads to the phone's library. */
  onCameraPress: () => void;
}

/** One side of an insurance card, or the frame that waits for it. */
export function ImagePlaceholder({ uri, title, isError, onCameraPress }: ImagePlaceholderProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.side}>
      <CardFrame
        title={title}
        uri={uri && !isPhotoUri(uri) ? imageURIFromBase64(uri) : uri}
        fit="cover"
        borderColor={isError ? Color.TextError : uri ? Color.Gray80 : Color.Gray90}
        onPress={onCameraPress}
      />
      {isError && (
        <Text typo={Typography.InfoInfo} color={Color.VensaTextError}>
          {content.getString('payments.insurance_photo.error', 'Card couldn’t be scanned. Upload clearer image.')}
        </Text>
      )}
      {!!uri && (
        <ButtonComponent invert height={48} onPress={onCameraPress}>
          {content.getString('payments.insurance_review.change_image', 'Change image')}
        </ButtonComponent>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ side: { gap: Spacing.inGroup } });
