import type { Texts } from './text';

/** Photos, the scan of an identity document, and blood-pressure readings. */
export const photoTexts: Texts = {
  'blood.pressure.submit.success': 'Your reading is saved.',
  'blood.pressure.systolic': { en: 'Systolic (mmHg)', es: 'Sistólica (mmHg)' },
  'camera.permission.no_settings.body':
    'Allow the camera in the settings of your phone, or in a browser beside the address. Then open the camera again.',
  'camera.permission.no_settings.title': 'Please open the settings yourself',
  'camera.permission.title': { en: 'The camera is off', es: 'La cámara está desactivada' },
  'camera.your_photo': { en: 'Your photo', es: 'Su foto' },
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
  'scan.back.pick': 'Choose a picture of the back',
  'scan.back.title': 'Now turn it over, and hold the barcode inside the frame',
  'scan.front.pick': 'Choose a picture of your ID’s front',
  'scan.front.title': 'Take a photo of the front of your ID',
  'scan.unreadable.body': 'Use a sharp picture of your driver’s license or state ID. The barcode is on its back.',
  'scan.unreadable.title': 'We could not read this picture',
  'zelkfc.upload_insurence_photos_dialog.upload_activity.title': 'Sending your photo…',
  'zelkmd.common.upload_photo': 'Send a photo',
  'zelkmd.image_upload.error.file_type': 'Please choose a JPEG or PNG picture.',
};
