import type { Texts } from './text';

/** Photos, the scan of an identity document, and blood-pressure readings. */
export const photoTexts: Texts = {
  'blood.pressure.submit.success': { en: 'Your reading is saved.', es: 'Su medición se guardó.' },
  'blood.pressure.systolic': { en: 'Systolic (mmHg)', es: 'Sistólica (mmHg)' },
  'camera.permission.no_settings.body': {
    en: 'Allow the camera in the settings of your phone, or in a browser beside the address. Then open the camera again.',
    es: 'Permita la cámara en los ajustes de su teléfono o, en un navegador, junto a la dirección. Luego vuelva a abrir la cámara.',
  },
  'camera.permission.no_settings.title': { en: 'Please open the settings yourself', es: 'Abra usted los ajustes' },
  'camera.permission.title': { en: 'The camera is off', es: 'La cámara está desactivada' },
  'camera.your_photo': { en: 'Your photo', es: 'Su foto' },
  'open.camera.change.photo.button': { en: 'Take another photo', es: 'Tomar otra foto' },
  'open.camera.confirm.photo.button': { en: 'Use this photo', es: 'Usar esta foto' },
  'open.camera.confirm.photo.title': { en: 'Is the photo clear?', es: '¿Se ve bien la foto?' },
  'plexa.photo_id_review.retake': { en: 'Take it again', es: 'Tomarla de nuevo' },
  'plexa.photo_id_review.update_activity.title': { en: 'Saving your photo…', es: 'Guardando su foto…' },
  'plexa.photo_id_review.upload_error.body': {
    en: 'Check your connection and try again.',
    es: 'Revise su conexión e inténtelo de nuevo.',
  },
  'plexa.photo_id_review.upload_error.title': { en: 'We could not send the photo', es: 'No pudimos enviar la foto' },
  'plexa.photo_id_take.ios_persmission.body': {
    en: 'To take a photo, allow the app to use your camera in the settings.',
    es: 'Para tomar una foto, permita en los ajustes que la aplicación use su cámara.',
  },
  'plexa.photo_id_take.ios_persmission.open_settings': { en: 'Open settings', es: 'Abrir los ajustes' },
  'plexa.photo_id_take.title': { en: 'Place the card inside the frame', es: 'Coloque la tarjeta dentro del marco' },
  'renew.chat.photo_review': { en: 'Check your photo', es: 'Revise su foto' },
  'renew.chat.photo_take_announce': {
    en: 'Can you read the name of the medication?',
    es: '¿Se lee el nombre del medicamento?',
  },
  'renew.chat.photo_take_title': { en: 'Take a photo of the label', es: 'Tome una foto de la etiqueta' },
  'scan.back.pick': { en: 'Choose a picture of the back', es: 'Elegir una imagen del reverso' },
  'scan.back.title': {
    en: 'Now turn it over, and hold the barcode inside the frame',
    es: 'Ahora dele la vuelta y coloque el código de barras dentro del marco',
  },
  'scan.front.pick': { en: 'Choose a picture of your ID’s front', es: 'Elegir una imagen del frente' },
  'scan.front.title': {
    en: 'Take a photo of the front of your ID',
    es: 'Tome una foto del frente de su identificación',
  },
  'scan.unreadable.body': {
    en: 'Use a sharp picture of your driver’s license or state ID. The barcode is on its back.',
    es: 'Use una imagen nítida de su licencia de conducir o identificación estatal. El código de barras está en el reverso.',
  },
  'scan.unreadable.title': { en: 'We could not read this picture', es: 'No pudimos leer esta imagen' },
  'zelkfc.upload_insurence_photos_dialog.upload_activity.title': { en: 'Sending your photo…', es: 'Enviando su foto…' },
  'zelkmd.common.upload_photo': { en: 'Send a photo', es: 'Enviar una foto' },
  'zelkmd.image_upload.error.file_type': {
    en: 'Please choose a JPEG or PNG picture.',
    es: 'Elija una imagen JPEG o PNG.',
  },
};
