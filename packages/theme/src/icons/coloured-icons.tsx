/*
 * Builds icon entries that are painted in colours of the current theme. tinted draws a bare line
 * icon in one named colour, and disc sets the icon in one colour on a round ground of another. The
 * entries hold colour names, not values; Tinted and Disc look them up when they render, so the
 * same table serves different palettes. Each icon is passed as a function, which puts off reading
 * it until the entry is drawn.
 */
import Bookmark from 'lucide-react-native/icons/bookmark';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import FlaskConical from 'lucide-react-native/icons/flask-conical';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Info from 'lucide-react-native/icons/info';
import MapPin from 'lucide-react-native/icons/map-pin';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import NotebookText from 'lucide-react-native/icons/notebook-text';
import Phone from 'lucide-react-native/icons/phone';
import PhoneOff from 'lucide-react-native/icons/phone-off';
import Pill from 'lucide-react-native/icons/pill';
import Plus from 'lucide-react-native/icons/plus';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import UserRound from 'lucide-react-native/icons/user-round';
import type { ColorName } from '#/zelkui/src/color';
import { Disc } from './drawings/disc';
import { Tinted } from './drawings/tinted';
import type { Drawing, IconEntry, IconTable } from './icon-entry';

/** Icons in colours of their own, which follow the edition. */
export const colouredIcons = {
  checkMarkDownIcon: tinted(() => ChevronDown, 'text_general'),
  checkCircle: tinted(() => CircleCheck, 'general_good'),
  checkMint: tinted(() => Check, 'general_good'),
  checkmarkGreen: tinted(() => Check, 'general_good'),
  infoInBlueCircleIcon: tinted(() => Info, 'text_link'),
  StartInfoIcon: tinted(() => MessageCircleQuestionMark, 'text_link'),
  BluePlusIcon: tinted(() => Plus, 'text_link'),
  AlertIRR: tinted(() => TriangleAlert, 'general_alert'),
  warningTriangle: tinted(() => TriangleAlert, 'general_alert'),
  labFlask: tinted(() => FlaskConical, 'text_link'),
  doctorNotes: tinted(() => NotebookText, 'text_link'),
  medicationPills: tinted(() => Pill, 'text_link'),
  ongoingCareIcon: tinted(() => HeartPulse, 'text_link'),
  mapPinIcon: tinted(() => MapPin, 'text_link'),
  saveInfoIcon: { ...tinted(() => Bookmark, 'text_link'), orientation: 'right', template: false },

  // It leads into the visit's chat, whether or not the clinician is on video.
  joinTheCallIcon: disc(() => MessageCircle, 'general_good', 'text_over_action'),
  checkInIcon: disc(() => CalendarCheck, 'general_good', 'text_over_action'),
  rescheduleVisitIcon: disc(() => CalendarClock, 'text_link', 'text_over_action'),
  cancelCallIcon: disc(() => PhoneOff, 'error', 'text_over_action'),
  successCheckmarkWithBackground: disc(() => Check, 'general_good', 'text_over_action'),
  selected: { ...disc(() => Check, 'text_link', 'text_over_action'), size: [24, 24] },

  pcChatIcon: disc(() => MessageCircle, 'background_light', 'text_link'),
  avatarPlaceholder: disc(() => UserRound, 'background_light', 'text_link'),
  ClinicianFallbackIcon: disc(() => Stethoscope, 'background_light', 'text_link'),
  offerAccountIcon: disc(() => Bookmark, 'background_light', 'text_link'),
  offerCallIcon: disc(() => Phone, 'background_light', 'text_link'),
  offerInfoIcon: disc(() => NotebookText, 'background_light', 'text_link'),
  offerMembershipIcon: disc(() => HeartPulse, 'background_light', 'text_link'),
  CovidStartAssesment: disc(() => ClipboardList, 'background_light', 'text_link'),
} satisfies IconTable;

/**
 * The caller's props come after the tint, so width and height pass through, and a color given by
 * the caller reaches Tinted, which prefers it to the named tint. The entry states no size, so the
 * default of 24 by 24 holds.
 */
function tinted(icon: Drawing, tint: ColorName): IconEntry {
  // icon() has to run inside the component: called while the table is built, it would touch all
  // the imported icons at once. The component itself is created once per entry, which keeps its
  // identity stable, so React does not remount the drawing on each render.
  return { source: (props) => <Tinted icon={icon()} tint={tint} {...props} /> };
}

/**
 * The caller's props are not passed on: a color has no effect, and the width and height must come
 * from the box around the picture, which Disc fills.
 */
function disc(icon: Drawing, ground: ColorName, ink: ColorName): IconEntry {
  // Disc draws its icon at half the side, so at 48 by 48 the icon measures 24 by 24. The selected
  // entry overrides the size with 24 by 24, which leaves a check of 12 by 12.
  return { source: () => <Disc icon={icon()} ground={ground} ink={ink} />, size: [48, 48] };
}
