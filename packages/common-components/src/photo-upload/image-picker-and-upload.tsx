/*
 * Lets the member choose a photo from the phone's library and look at it before it goes to
 * `handleDone`. The library opens by itself once after mounting, and again from the button for
 * another photo. One state holds the chosen photo and another tells whether a pick is running, so
 * the screen may show a spinner, the preview with its two buttons, or both. Closing the library
 * with no photo chosen yet, or a pick that fails, closes the wizard if there is one.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { alerts } from '#/platform/src/alerts';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { photoLibrary } from '#/platform/src/photo-library';
import type { PickedPhoto } from '#/platform/src/photo-library/types';
import { Container } from '#/services/src/container';
import { ButtonCtaText } from '#/services/src/enumerations/button-cta-text';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { Screen } from '../screen/screen';
import { messageOf } from './camera-errors';
import { LONGEST_SIDE } from './upload-photo-to-gcs';
import { type WithUploadProps, withUploadPhotoToGcs } from './with-upload-photo-to-gcs';

const log = createLogger('common-components/src/photo-upload/image-picker-and-upload');

interface PickerProps extends WithUploadProps {
  askedBy?: string;
  /**
   * Called by the header's left icon, by a cancelled pick while no photo is held, and by a failed
   * pick.
   */
  closeWizard?: () => void;
}

function Picker({ askedBy, closeWizard, handleDone }: PickerProps) {
  const content = Container.getInstance(Ids.Content);
  const [image, setImage] = useState<PickedPhoto>();
  // Starts as true because the first render comes before the effect that opens the library, so the
  // spinner is there from the beginning.
  const [isPicking, setPicking] = useState(true);

  const launchGallery = async () => {
    const user_id = Container.getInstance(Ids.UserProvider).userId;
    setPicking(true);
    try {
      log.info('ImagePickerAndUpload before launching library', { includeBase64: 'true' });
      const picked = await photoLibrary.pick({ longestSide: LONGEST_SIDE, askedBy });
      // With a photo already on screen, a pick that gives nothing changes nothing, so backing out
      // of "Select another" keeps the earlier one. With none there is nothing to show, and the
      // wizard closes.
      if (picked) {
        const details = { mimeType: picked.type, hasBase64: 'true', photoLength: picked.base64.length, user_id };
        log.info('ImagePickerAndUpload image picked', details);
        setImage(picked);
      } else if (!image && closeWizard) {
        log.info('ImagePickerAndUpload action canceled', { user_id });
        closeWizard();
      }
    } catch (error) {
      const message = messageOf(error);
      // A failure closes the wizard even when an earlier photo is on screen, unlike a cancelled
      // pick.
      closeWizard?.();
      log.info(`ImagePickerAndUpload Error: ${message}`, { user_id, error_message: message });
      Container.getInstance(Ids.PerformanceAnalytics).captureException(
        new Error(`ImagePickerAndUpload Error:  ${message}`),
        { contexts: { errorData: { message } } },
      );
      alerts.alert(content.getString('image_upload.pick.failed'));
    } finally {
      // Runs after a choice, a cancelled pick and a failure alike; without it the spinner would
      // stay.
      setPicking(false);
    }
  };

  const launchAtFirst = useEvent(launchGallery);
  // The empty list runs this at mount only, and `void` keeps the promise from being returned,
  // since React takes what an effect returns for its cleanup.
  useEffect(() => void launchAtFirst(), []);

  const uploadImage = () => {
    // The press is tracked first, so it counts even when the check below ends the upload.
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.SUBMIT_FILE, {
      ctaText: ButtonCtaText.ATTACHMENT_SUBMITTED,
    });
    // The button is already disabled without a `uri`; this asks for the bytes, which is a separate
    // condition.
    if (!image?.base64) return;
    // The `uri` goes along as `path` too. A rejection is caught and logged here, and the photo
    // stays in this component's state.
    handleDone({ ...image, path: image.uri }).catch((error) =>
      log.info('The upload was given up', { reason: messageOf(error) }),
    );
  };

  const title = content.getString('zelkmd.common.upload_photo');
  return (
    <Screen invert renderHeader={() => <Header invert showBack centerTitle={title} onLeftIconPress={closeWizard} />}>
      {/* A large photo takes seconds to be read. */}
      {isPicking && <Activity />}
      {image && (
        <>
          <Image
            source={{ uri: image.base64 ? imageURIFromBase64(image.base64, image.type) : image.uri }}
            resizeMode="contain"
            accessibilityLabel={content.getString('camera.your_photo')}
            style={styles.photo}
          />
          <ScreenFooter>
            {!image.uri && (
              <Text typo={Typography.SystemInfo} color={Color.GeneralAlert} align="center">
                {content.getString('zelkmd.image_upload.error.file_type')}
              </Text>
            )}
            <View style={styles.buttons}>
              <ZelkButton
                fixedWidth
                variant={ButtonVariant.Outlined}
                title={content.getString('common.select_another')}
                onPress={launchGallery}
              />
              <ZelkButton
                fixedWidth
                title={content.getString('common.send')}
                disabled={!image.uri}
                onPress={uploadImage}
              />
            </View>
          </ScreenFooter>
        </>
      )}
    </Screen>
  );
}

/** Opens the phone's library at once, shows what was picked, and uploads it on "Send". */
export const ImagePickerAndUpload = withUploadPhotoToGcs(Picker);

const styles = StyleSheet.create({
  photo: { flex: 1, marginHorizontal: Spacing.margin, marginTop: Spacing.underHeader },
  buttons: { flexDirection: 'row', gap: Spacing.margin },
});
