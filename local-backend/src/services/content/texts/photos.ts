import type { Texts } from './text';

/** Taking, checking and sending photos. */
export const photoTexts: Texts = {
  'open.camera.change.photo.button': 'Take another photo',
  'open.camera.confirm.photo.button': 'Use this photo',
  'open.camera.confirm.photo.title': 'Is the photo clear?',
  'plexa.photo_id_review.retake': 'Take it again',
  'plexa.photo_id_review.update_activity.title': 'Saving your photo…',
  'plexa.photo_id_review.upload_error.body': 'Check your connection and try again.',
  'plexa.photo_id_review.upload_error.title': 'We could not send the photo',
  'plexa.photo_id_take.ios_persmission.body': 'To take a photo, allow the app to use your camera in the settings.',
  'plexa.photo_id_take.ios_persmission.open_settings': 'Open settings',
  'plexa.photo_id_take.title': 'Place the card inside the frame',
  'renew.chat.photo_review': 'Check your photo',
  'renew.chat.photo_take_announce': 'Can you read the name of the medication?',
  'renew.chat.photo_take_title': 'Take a photo of the label',
  'zelkfc.upload_insurence_photos_dialog.upload_activity.title': 'Sending your photo…',
  'zelkmd.common.upload_photo': 'Send a photo',
  'zelkmd.image_upload.error.file_type': 'Please choose a JPEG or PNG picture.',
};
