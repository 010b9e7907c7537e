/*
 * Supplies the wording of video visits as lookup tables from a text key to an English and Spanish
 * pair, split into short labels and longer passages. Nothing is computed per call: both tables are
 * built once when the module loads, and the help link, a plain string shared by both languages,
 * takes its start from the backend address at that moment. Names in double braces, such as
 * {{names}} or {{appName}}, are slots to be filled before display, and each must be spelled the
 * same in both languages. Keys ending in "nodoc" or "default" hold wording that needs no name.
 */
import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** Video calls with a clinician, from their card in the chat and the tabs' banner to the call itself. */
export const videoVisitTexts: Texts = {
  'call.banner.active.subtitle': {
    en: 'Your video call with {{names}} is in progress',
    es: 'Su videollamada con {{names}} está en curso',
  },
  'call.banner.active.subtitle.nodoc': {
    en: 'Your video call is in progress',
    es: 'Su videollamada está en curso',
  },
  'call.banner.active.title': { en: 'Your video call is in progress', es: 'Su videollamada está en curso' },
  'call.banner.new.subtitle': {
    en: 'Your visit with {{names}} is ready to join',
    es: 'Su consulta con {{names}} está lista',
  },
  'call.banner.new.subtitle.nodoc': { en: 'Your visit is ready to join', es: 'Su consulta está lista' },
  'call.banner.new.title': { en: 'Join your visit', es: 'Únase a su consulta' },
  'call.controls.camera.off': { en: 'Turn camera off', es: 'Apagar la cámara' },
  'call.controls.camera.on': { en: 'Turn camera on', es: 'Encender la cámara' },
  'call.controls.flip': { en: 'Switch to the other camera', es: 'Cambiar de cámara' },
  'call.controls.hangup': { en: 'Hang up', es: 'Colgar' },
  'call.controls.microphone.off': { en: 'Mute', es: 'Silenciar' },
  'call.controls.microphone.on': { en: 'Unmute', es: 'Activar el micrófono' },
  'call.device.failed.body': {
    en: 'Another app may be using it. Close that app, then try again. The call goes on without it.',
    es: 'Puede que otra aplicación lo esté usando. Ciérrela e inténtelo de nuevo. La llamada sigue sin él.',
  },
  'call.device.failed.title': { en: 'It can’t be switched on', es: 'No se puede encender' },
  'call.lobby.connection.failed': {
    en: 'We could not reach the call. Check your connection, and join again.',
    es: 'No pudimos acceder a la llamada. Revise su conexión y vuelva a unirse.',
  },
  'call.lobby.header': { en: 'Waiting room', es: 'Sala de espera' },
  'call.lobby.join': { en: 'Join', es: 'Unirse' },
  'call.lobby.title': { en: 'Set up your call before joining', es: 'Prepare su llamada antes de unirse' },
  'call.message.sdkinactive.body': {
    en: 'Tap to connect to your video visit.',
    es: 'Toque para conectarse a su videoconsulta.',
  },
  'call.message.sdkinactive.title': { en: 'Connecting to your visit', es: 'Conectando con su consulta' },
  'call.minimize': { en: 'Minimize', es: 'Minimizar' },
  'call.permissions.blocked.first.camera.body': {
    en: 'You can’t join a video call with your provider until you give access to your camera. Update this in Settings.',
    es: 'No puede unirse a una videollamada con su profesional hasta que dé acceso a la cámara. Cámbielo en Ajustes.',
  },
  'call.permissions.blocked.first.microphone.title': {
    en: 'You can’t join a video call with your provider until you give access to your microphone. Update this in Settings.',
    es: 'No puede unirse a una videollamada con su profesional hasta que dé acceso al micrófono. Cámbielo en Ajustes.',
  },
  'call.permissions.blocked.first.title': { en: 'Video calls blocked', es: 'Videollamadas bloqueadas' },
  'call.permissions.blocked.second.camera.body': {
    en: 'Allow {{appName}} to access your camera so you can join video calls with your provider. This will restart the {{appName}} app.',
    es: 'Permita que {{appName}} use la cámara para unirse a videollamadas con su profesional. La aplicación {{appName}} se reiniciará.',
  },
  'call.permissions.blocked.second.camera.title': {
    en: 'Permission for camera was denied',
    es: 'Se denegó el permiso para la cámara',
  },
  'call.permissions.blocked.second.microphone.body': {
    en: 'Allow {{appName}} to access your microphone so you can join video calls with your provider. This will restart the {{appName}} app.',
    es: 'Permita que {{appName}} use el micrófono para unirse a videollamadas con su profesional. La aplicación {{appName}} se reiniciará.',
  },
  'call.permissions.blocked.second.microphone.title': {
    en: 'Permission for microphone was denied',
    es: 'Se denegó el permiso para el micrófono',
  },
  'call.permissions.getstarted.body': {
    en: 'To join a video call with your provider, allow access to your camera and microphone.',
    es: 'Para unirse a una videollamada con su profesional, permita el acceso a la cámara y al micrófono.',
  },
  'call.permissions.getstarted.giveaccess': { en: 'Give access', es: 'Dar acceso' },
  'call.permissions.getstarted.learnmore': { en: 'Learn more', es: 'Más información' },
  'call.permissions.getstarted.title': { en: 'Get started', es: 'Primeros pasos' },
  'call.permissions.giveaccess': { en: 'Give access', es: 'Dar acceso' },
  'call.permissions.learnmore.link': `${BACKEND}/pages/help`,
  'call.permissions.no_settings.body': {
    en: 'Allow the camera and the microphone in the settings of your phone, or in a browser beside the address.',
    es: 'Permita la cámara y el micrófono en los ajustes de su teléfono o, en un navegador, junto a la dirección.',
  },
  'call.permissions.no_settings.title': {
    en: 'Please open the settings yourself',
    es: 'Abra usted los ajustes',
  },
  'call.return': { en: 'Tap to return to it', es: 'Toque para volver a ella' },
  'call.visit.offline': { en: 'Currently offline', es: 'Sin conexión' },
  'call.visit.own.picture': { en: 'Your picture', es: 'Su imagen' },
  'call.visit.reconnecting': { en: 'Attempting to reconnect', es: 'Intentando reconectar' },
  'call.visit.reconnecting.failed': { en: 'Reconnecting failed', es: 'No se pudo reconectar' },
  'call.visit.someone.left': { en: '{{name}} left the video visit', es: '{{name}} salió de la videoconsulta' },
  'call.visit.someone.left.default': {
    en: 'Someone left the video call',
    es: 'Alguien salió de la videollamada',
  },
  'call.visit.waiting': {
    en: '{{name}} will be with you in a moment',
    es: '{{name}} estará con usted en un momento',
  },
  'call.visit.waiting.default': {
    en: 'Your clinician will be with you in a moment',
    es: 'Su profesional estará con usted en un momento',
  },
  'call.warning.camera.and.microphone.off': {
    en: 'Your camera and mic are currently off',
    es: 'Su cámara y su micrófono están apagados',
  },
  'call.warning.camera.off': { en: 'Your camera is currently off', es: 'Su cámara está apagada' },
  'call.warning.microphone.off': { en: 'Your microphone is currently off', es: 'Su micrófono está apagado' },
  'common.settings': { en: 'Settings', es: 'Ajustes' },
  'join.video.call.body': { en: 'Your clinician is ready for you.', es: 'Su profesional está listo para atenderle.' },
  'join.video.call.body.inactive': {
    en: 'You can go on writing here.',
    es: 'Puede seguir escribiendo aquí.',
  },
  'join.video.call.title': { en: 'Join your video visit', es: 'Únase a su videoconsulta' },
  'join.video.call.title.inactive': { en: 'The video visit has ended', es: 'La videoconsulta ha terminado' },
  'on.demand.action.required.banner': { en: 'Action Required', es: 'Se requiere su atención' },
  'scheduled.action.required.banner': { en: 'Action Required', es: 'Se requiere su atención' },
  'scheduled.action.required.banner.subtitle': {
    en: 'Chat with a concierge now',
    es: 'Hable ahora con un asistente',
  },
  'time.to.join.scheduled.visit.banner': {
    en: 'Time to join scheduled visit',
    es: 'Es hora de unirse a su consulta',
  },
  'visit.in.progress.banner.subtitle': {
    en: 'Tap to enter your live visit',
    es: 'Toque para entrar en su consulta',
  },
  'visit.in.progress.banner.title': { en: 'Your visit is in progress', es: 'Su consulta está en curso' },
};

/**
 * Passages kept apart from the short labels because they may carry Markdown: the disclaimer wraps
 * one phrase in double asterisks, which would show as literal characters if put on screen as plain
 * text. Each language marks its own phrase, "written down automatically" in English and "se
 * transcribe automáticamente" in Spanish, so a rewording must keep an opening and a closing pair
 * in both. The two keys here do not occur in the short table, so a lookup there does not find
 * them. The disclaimer tells patients that the text enters their medical record and that they
 * object by telling the clinician, so both languages must keep saying the same.
 */
export const videoVisitLongTexts: Texts = {
  'call.lobby.subtitle': {
    en: 'Check that your microphone is unmuted and your camera is on and facing you.',
    es: 'Compruebe que el micrófono está activado y que la cámara está encendida y le enfoca.',
  },
  'transcription.disclaimer.text': {
    en: 'So that your clinician can give you their full attention, the visit is **written down automatically**. The text becomes part of your medical record. Tell your clinician if you would rather not have this.',
    es: 'Para que su profesional pueda prestarle toda su atención, la consulta **se transcribe automáticamente**. El texto pasa a formar parte de su historial médico. Si no lo desea, dígaselo a su profesional.',
  },
};
