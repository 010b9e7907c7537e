import { Image, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { CameraOutlineIcon } from '#/zelkui/src/vector-icons/camera-outline-icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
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
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const borderColor = colorFromTheme(theme, isError ? Color.TextError : uri ? Color.Gray80 : Color.Gray90);
  return (
    <View style={styles.side}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={title}
        style={[styles.frame, { borderColor }]}
        onPress={onCameraPress}
      >
        {uri ? (
          <Image
            source={{ uri: isPhotoUri(uri) ? uri : imageURIFromBase64(uri) }}
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <>
            <CameraOutlineIcon size={32} stroke={colorFromTheme(theme, Color.TextGeneral)} />
            <Text typo={Typography.BodyMobileBold} align="center">
              {title}
            </Text>
          </>
        )}
      </Touchable>
      {isError && (
        <Text typo={Typography.InfoInfo} color={Color.VensaTextError}>
          {content.getString('payments.insurance_photo.error', 'Card couldn’t be scanned. Upload clearer image.')}
        </Text>
      )}
      {!!uri && (
        <ZelkButton
          variant={ButtonVariant.Outlined}
          title={content.getString('payments.insurance_review.change_image', 'Change image')}
          onPress={onCameraPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  side: { gap: Spacing.inGroup },
  // As a card is: 85.6 by 54 millimetres.
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inGroup,
    width: '100%',
    aspectRatio: 1.586,
    borderWidth: 1,
    borderRadius: 8,
    overflow: 'hidden',
  },
});
