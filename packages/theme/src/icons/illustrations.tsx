/*
 * Pairs line icons into larger illustrations and lists them as icon entries. An entry gives a main
 * icon and, in most cases, a badge; spot wraps the pair in a component that hands both to Spot,
 * which draws the card around them and picks the colours. The pairs are wrapped in functions, so
 * building the table reads none of the icons.
 */
import Camera from 'lucide-react-native/icons/camera';
import Check from 'lucide-react-native/icons/check';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import ClipboardPen from 'lucide-react-native/icons/clipboard-pen';
import FlaskConical from 'lucide-react-native/icons/flask-conical';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Hourglass from 'lucide-react-native/icons/hourglass';
import IdCard from 'lucide-react-native/icons/id-card';
import ListChecks from 'lucide-react-native/icons/list-checks';
import Lock from 'lucide-react-native/icons/lock';
import Mail from 'lucide-react-native/icons/mail';
import MapPinned from 'lucide-react-native/icons/map-pinned';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import PackageCheck from 'lucide-react-native/icons/package-check';
import Pill from 'lucide-react-native/icons/pill';
import PillBottle from 'lucide-react-native/icons/pill-bottle';
import Plus from 'lucide-react-native/icons/plus';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import ScanFace from 'lucide-react-native/icons/scan-face';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShieldPlus from 'lucide-react-native/icons/shield-plus';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Video from 'lucide-react-native/icons/video';
import { Spot } from './drawings/spot';
import type { IconEntry, IconTable } from './icon-entry';

type Source = IconEntry['source'];

/**
 * The table is filled while the module loads, before execution reaches spot below. That works
 * because a function declaration is hoisted; a const arrow function in its place would throw here.
 */
export const illustrations = {
  labsInfoIllu: spot(() => [FlaskConical, ClipboardCheck]),
  medicationInfoIllu: spot(() => [Pill, Check]),
  taskInfoIllu: spot(() => [ListChecks, Check]),
  awaitingRoomIcon: spot(() => [Video, Hourglass]),
  successIllustration: spot(() => [HeartPulse, Check]),
  pillsWithWarn: spot(() => [PillBottle, TriangleAlert]),
  uploadSelfieIllustration: spot(() => [ScanFace, Camera]),
  photoId: spot(() => [IdCard, Camera]),
  emailSent: spot(() => [Mail, Hourglass]),
  VisitIntakePhotoIdInstructions: spot(() => [IdCard, TriangleAlert]),
  InsuranceUploadImage: spot(() => [ShieldPlus, Camera]),
  LegitScriptApprovedImage: spot(() => [ShieldCheck]),
  CovidLabsNarrowMapIcon: spot(() => [MapPinned]),
  pcChatZidiruIcon: spot(() => [MessageCircle, Plus]),
  quvanEmptyStateIcon: spot(() => [MessagesSquare, Plus]),
  refillsSource: spot(() => [PillBottle, RefreshCw]),
  prescriberInfo: spot(() => [Stethoscope, Check]),
  PellorTOSHeader: spot(() => [ShieldCheck, Check]),
  PellorTOSFooter: spot(() => [Lock]),

  startAssessmentIllustration: { ...spot(() => [ClipboardPen, Sparkles]), orientation: 'right', template: true },
  treatmentWelcomeIllustration: { ...spot(() => [PackageCheck, HeartPulse]), orientation: 'right', template: true },
} satisfies IconTable;

/**
 * The badge may be left out, as in LegitScriptApprovedImage: the second element is then undefined,
 * and Spot draws neither the corner circle nor the small icon.
 */
function spot(read: () => [icon: Source, badge?: Source]): IconEntry {
  return {
    // Only color is taken from the caller, and without one Spot falls back to the theme's
    // text_link. Width and height are dropped because Spot fills the width of its parent and keeps
    // the ratio of 160 to 120 itself: a box 80 wide gets a drawing 60 high.
    source: ({ color }) => {
      // Read on render, so an illustration's icons are first touched when it is shown.
      const [icon, badge] = read();
      return <Spot icon={icon} badge={badge} color={color} />;
    },
    size: [160, 120],
  };
}
