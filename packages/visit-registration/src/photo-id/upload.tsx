import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardFrame } from '#/common-components/src/photo-upload/card-frame';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { openStage } from '#/utils/src/flow-manager/open-stage';
import { Color } from '#/zelkui/src/color';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { useSubmission } from '../kit/use-submission';
import { PhotoIdModel } from './photo-id-model';

const text = (key: TextKey, fallback: string) => Container.getInstance(Ids.Content).getString(key, fallback);

/** Both sides of an identity card are scanned at once; the front is stored. */
export const Upload = observer(function Upload() {
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  const [model] = useState(() => new PhotoIdModel());
  const [isBusy, submit] = useSubmission();
  const { document, problem } = model;
  const hasPictures = Boolean(document?.image && document.backImage);

  const goOn = async () => {
    const mismatch = await model.send();
    if (!mismatch || !document) return;
    const { image: _image, backImage: _backImage, ...details } = document;
    if (mismatch === 'SIGNIFICANT') return openStage(ROUTES.PHOTO_ID_AGE_ERROR);
    if (mismatch === 'MINOR') return openStage(ROUTES.PHOTO_ID_AGE_WARNING, details);
    await flow.completeStage('government-id');
    openStage(ROUTES.PATIENT_DETAILS, details);
  };

  const problems = {
    unreadable: text(
      'visit.intake.photo_id_upload.upload.scanError',
      "Card couldn't be scanned. Upload a clearer image",
    ),
    expired: text('visit.intake.photo_id_upload.upload.expiredError', 'ID is expired. Upload valid ID.'),
    unsent: content.getString('common.error.server.body'),
  };
  const side = (label: string, picture: string | undefined) => (
    <CardFrame
      title={label}
      uri={picture && imageURIFromBase64(picture)}
      fit="contain"
      borderColor={problem ? Color.TextError : Color.Gray80}
      disabled={Boolean(picture)}
      onPress={model.scan}
    />
  );
  return (
    <AccountCompletionContainer
      title={text('visit.intake.photo_id_upload.upload.header', 'Scan both sides of your photo ID')}
      body={text(
        'visit.intake.photo_id_upload.upload.body',
        'Use a state-issued ID. Make sure your images are clear and well-lit.',
      )}
      isBusy={isBusy}
      footer={
        <>
          {problem && <AlertText>{problems[problem]}</AlertText>}
          <ZelkButton
            title={content.getString('common.continue', 'Continue')}
            disabled={!model.canSend || isBusy}
            onPress={() => submit(goOn)}
          />
          {hasPictures && (
            <ZelkButton
              variant={ButtonVariant.Outlined}
              title={content.getString('payments.insurance_review.change_image', 'Change Image')}
              disabled={isBusy}
              onPress={model.scan}
            />
          )}
        </>
      }
    >
      <View style={styles.sides}>
        {side(text('visit.intake.photo_id_upload.scan_front_cta', 'Scan front'), document?.image)}
        {side(text('visit.intake.photo_id_upload.scan_back_cta', 'Scan back'), document?.backImage)}
      </View>
      <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
        {text(
          'visit.intake.photo_id_upload.upload.disclaimer',
          'Telemedicine laws require us to verify your name and date of birth before we can connect you to a clinician. These images will be stored securely, and only your clinician and care team will be able to see them.',
        )}
      </Text>
    </AccountCompletionContainer>
  );
});

const styles = StyleSheet.create({ sides: { gap: Spacing.betweenCards } });
