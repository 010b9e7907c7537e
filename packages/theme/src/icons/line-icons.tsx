/*
 * Builds a table of icon names, each mapped to an entry whose source component draws a Lucide
 * glyph through Tinted. Two helpers make the entries: line for plain glyphs, and pointing, which
 * calls line and adds an orientation. Both are function declarations, hoisted, so the table above
 * them can call them while the module loads. Several names may share one glyph and differ only in
 * tint, as questionMarkIcon and questionMarkBlue do. Because the table is checked with satisfies
 * and not annotated, its exact keys stay in its type, and code that derives a union of icon names
 * from it depends on that.
 */
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Camera from 'lucide-react-native/icons/camera';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import ExternalLink from 'lucide-react-native/icons/external-link';
import FileText from 'lucide-react-native/icons/file-text';
import Globe from 'lucide-react-native/icons/globe';
import Headset from 'lucide-react-native/icons/headset';
import House from 'lucide-react-native/icons/house';
import Info from 'lucide-react-native/icons/info';
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import Lock from 'lucide-react-native/icons/lock';
import MapPin from 'lucide-react-native/icons/map-pin';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import Minus from 'lucide-react-native/icons/minus';
import Navigation from 'lucide-react-native/icons/navigation';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import Pill from 'lucide-react-native/icons/pill';
import PillBottle from 'lucide-react-native/icons/pill-bottle';
import Plus from 'lucide-react-native/icons/plus';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Search from 'lucide-react-native/icons/search';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import SwitchCamera from 'lucide-react-native/icons/switch-camera';
import TestTube from 'lucide-react-native/icons/test-tube';
import Truck from 'lucide-react-native/icons/truck';
import UserRound from 'lucide-react-native/icons/user-round';
import Users from 'lucide-react-native/icons/users';
import X from 'lucide-react-native/icons/x';
import Zap from 'lucide-react-native/icons/zap';
import ZapOff from 'lucide-react-native/icons/zap-off';
import type { ColorName } from '#/zelkui/src/color';
import { Tinted } from './drawings/tinted';
import type { Drawing, IconEntry, IconTable } from './icon-entry';

/** One-colour icons, under the names that screens and services use. */
export const lineIcons = {
  backArrow: line(() => ArrowLeft),
  chevronDown: line(() => ChevronDown),
  closeX: line(() => X),
  inputV: line(() => Check),
  plusToExpand: line(() => Plus),
  minusToCollapse: line(() => Minus),
  magnifyingGlass: line(() => Search),
  questionMarkIcon: line(() => CircleQuestionMark),
  questionMarkBlue: line(() => CircleQuestionMark, 'text_link'),
  questionMarkBlackIcon: line(() => CircleQuestionMark),
  faq_blue: line(() => CircleQuestionMark, 'text_link'),
  faq: line(() => CircleQuestionMark),
  contact_support: line(() => Headset),
  AskAQuestionIcon: line(() => MessageCircleQuestionMark),
  WarningCircle: line(() => CircleAlert),
  documentIconBlue: line(() => FileText, 'text_link'),
  EditButtonBlack: line(() => Pencil),
  pencil: line(() => Pencil),
  lock: line(() => Lock),
  externalLinkLogo: line(() => ExternalLink),
  cameraButton: line(() => Camera),
  flashIcon: line(() => Zap),
  flashIconOff: line(() => ZapOff),
  flipCamera: line(() => SwitchCamera),
  homeIcon: line(() => House),
  chatIcon: line(() => MessageCircle),
  carePlanIcon: line(() => ClipboardList),
  profileIcon: line(() => CircleUserRound),
  orvaneCreshHomeIcon: line(() => House),
  orvaneCreshChatIcon: line(() => MessageCircle),
  orvaneCreshCarePlanIcon: line(() => ClipboardList),
  orvaneCreshProfileIcon: line(() => CircleUserRound),
  phoneBlackLogo: line(() => Phone),
  mapLocation: line(() => MapPin),
  worldWelcome: line(() => Globe),
  people_icon: line(() => Users),
  guestIcon: line(() => UserRound),
  drug: line(() => Pill),
  pills: line(() => PillBottle),
  addPills: line(() => Pill),
  renewPills: line(() => RefreshCw),
  truck: line(() => Truck),
  covid: line(() => TestTube),
  refundIcon: line(() => ReceiptText),
  checkedCircle: line(() => CircleCheck),

  chevron: pointing(() => ChevronRight),
  chevron2: pointing(() => ChevronRight),
  small_chevron: pointing(() => ChevronRight),
  rightArrowIcon: pointing(() => ArrowRight),
  // Stands behind a banner's link and points on, whatever its name says.
  leftArrowIcon: pointing(() => ArrowRight),
  info: pointing(() => Info),
  doctorProfileIcon: pointing(() => Stethoscope),
  locationArrowIcon: pointing(() => Navigation),
  useMapLocationIcon: pointing(() => LocateFixed),
} satisfies IconTable;

/**
 * The glyph comes wrapped in a function, and icon() is called only when the source component
 * renders, so building the table reads none of the imported glyphs. The props are spread last, so
 * a prop called tint or icon would win over the value set here. With no second argument the tint
 * is 'text_general'; faq_blue passes 'text_link' and so draws the same glyph as faq in another
 * colour. Each call creates a new component type, so call it once at module level: called during a
 * render, it would make React unmount and remount the icon each time.
 */
function line(icon: Drawing, tint: ColorName = 'text_general'): IconEntry {
  return { source: (props) => <Tinted icon={icon()} tint={tint} {...props} />, template: true };
}

/**
 * Starts from the entry that line makes and adds one field, so a change to line reaches these
 * icons too. For chevron the result is a source drawing ChevronRight, template true and
 * orientation 'right'. There is no tint parameter, so these entries take the 'text_general'
 * default. Use it for a glyph whose entry must carry an orientation, and draw the glyph as it
 * should look when facing right: leftArrowIcon holds ArrowRight for that reason.
 */
function pointing(icon: Drawing): IconEntry {
  return { ...line(icon), orientation: 'right' };
}
