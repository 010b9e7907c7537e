/*
 * Shows a photo held in memory, with an optional text under it, and waits for the member to
 * confirm or go back. Confirming takes one of two roads: the last screen of a stack calls
 * `handleDone` itself, while any other hands that function to `goToNextStep`, so that a later step
 * can upload. Going back runs `onBackPress`, be it from the header's arrow or from the footer's
 * first button. A failure on either road is caught and logged.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { type MapNavigationProps, mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import type { HeaderProps } from '#/zelkui/src/header/header-props';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Screen } from '../screen/screen';
import { messageOf } from './camera-errors';
import { Footer } from './footer';
import type { GoToNextStep } from './next-step';
import type { UploadPhotoData } from './upload-photo-to-gcs';
import { type WithUploadProps, withUploadPhotoToGcs } from './with-upload-photo-to-gcs';

const log = createLogger('common-components/src/photo-upload/photo-review-and-upload');

export interface PhotoReviewAndUploadProps {
  pictureData: UploadPhotoData;
  /** Confirming uploads and closes the stack; otherwise it goes to the next step, which gets `handleDone`. */
  isLast?: boolean;
  /**
   * Gets the current route and `handleDone`; the photo is not among the extras passed from here.
   */
  goToNextStep?: GoToNextStep;
  /** Markdown, under the photo. */
  announceText?: string;
  /**
   * Picks the default title and puts a fixed text in the place of `announceText`.
   */
  prescriptionPhotoTake?: boolean;
  /** These three are content keys. */
  centerTitle?: TextKey;
  confirmButtonTitle?: TextKey;
  rejectButtonTitle?: TextKey;
  /** A cross in place of the back arrow. */
  showCloseButtonOnPhotoConfirmation?: boolean;
  onClosePress?: () => void;
  onBackPress?: () => void;
}

/**
 * The default title reads `prescriptionPhotoTake`, which has to stay before it in this list: a
 * default can only use what was destructured earlier.
 */
function Review({
  pictureData,
  isLast,
  goToNextStep,
  announceText,
  prescriptionPhotoTake,
  centerTitle = prescriptionPhotoTake ? 'renew.chat.photo_review' : 'plexa.create_account_title.set_up',
  confirmButtonTitle = 'common.yes',
  rejectButtonTitle = 'plexa.photo_id_review.retake',
  showCloseButtonOnPhotoConfirmation: hasCross,
  onClosePress,
  onBackPress = () => NavService.back(true),
  navRouteNameAndParams,
  handleDone,
}: PhotoReviewAndUploadProps & WithUploadProps & MapNavigationProps) {
  const content = Container.getInstance(Ids.Content);
  const borderColor = colorFromTheme(useTheme(), Color.Gray90);
  // The memo gives Image the same source object as long as `pictureData` is the same object, so a
  // rerender doesn't build the long string again.
  const source = useMemo(() => ({ uri: imageURIFromBase64(pictureData.base64 ?? '') }), [pictureData]);
  const announced = prescriptionPhotoTake ? content.getString('renew.chat.photo_take_announce') : announceText;

  const confirm = async () => {
    try {
      // `isLast` wins when `goToNextStep` is given as well. Awaiting the result of either road is
      // what brings its rejection to the catch below; without it the rejection would go unhandled.
      await (isLast ? handleDone(pictureData, isLast) : goToNextStep?.(navRouteNameAndParams, { handleDone }));
    } catch (error) {
      log.info('notifyLog', {
        error: messageOf(error),
        errorClass: 'PhotoReviewAndUpload',
        context: 'upload photo review',
      });
    }
  };

  // The header has either the cross or the arrow. With the cross, `onClosePress` runs from the
  // header, while the footer's button to retake still runs `onBackPress`.
  const wayOut: HeaderProps = hasCross
    ? {
        rightIconName: 'closeX',
        onRightIconPress: onClosePress,
        accessibilityLabelRightBtn: content.getString('common.close', 'Close'),
      }
    : { showBack: true, onLeftIconPress: onBackPress };
  return (
    <Screen invert renderHeader={() => <Header invert centerTitle={content.getString(centerTitle)} {...wayOut} />}>
      <View style={styles.content}>
        <Image
          source={source}
          accessibilityLabel={content.getString('camera.your_photo')}
          style={[styles.photo, { borderColor }]}
        />
        {announced ? (
          <View style={styles.announcement}>
            <Markdown textAlign="center">{announced}</Markdown>
          </View>
        ) : null}
      </View>
      <Footer
        okText={content.getString(confirmButtonTitle)}
        cancelText={content.getString(rejectButtonTitle)}
        onOkPress={confirm}
        onCancelPress={onBackPress}
      />
    </Screen>
  );
}

/** Shows a photo before anything is uploaded. */
export const PhotoReviewAndUpload = mapFrameParamsToProps(['prescriptionPhotoTake'])(withUploadPhotoToGcs(Review));

const styles = StyleSheet.create({
  content: { flex: 1, gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingTop: Spacing.underHeader },
  photo: { flex: 1, borderWidth: 1, borderRadius: 8 },
  announcement: { alignSelf: 'center', maxWidth: 240 },
});
