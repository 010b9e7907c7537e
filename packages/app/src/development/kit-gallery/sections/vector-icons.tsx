/*
 * Shows the vector icon components in a table, with their names as captions and the theme's
 * general text colour as fill. Most are listed as plain components. A smaller group holds
 * functions that take the partner type and return the component for it, so these are resolved
 * during render. Both groups then end up as pairs of name and component and go through the same
 * mapping, the plain ones first.
 */
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { CameraIcon } from '#/zelkui/src/vector-icons/camera-icon';
import { CameraOutlineIcon } from '#/zelkui/src/vector-icons/camera-outline-icon';
import { CareTeamIcon } from '#/zelkui/src/vector-icons/care-team-icon';
import { ChatsIcon } from '#/zelkui/src/vector-icons/chats-icon';
import { CheckCircleIcon } from '#/zelkui/src/vector-icons/check-circle-icon';
import { CheckIcon } from '#/zelkui/src/vector-icons/check-icon';
import { CheckmarkIcon } from '#/zelkui/src/vector-icons/checkmark-icon';
import { ClinicianNoteIcon } from '#/zelkui/src/vector-icons/clinician-note-icon';
import { CommunicationPreferencesIcon } from '#/zelkui/src/vector-icons/communication-preferences-icon';
import { ContactSupportIcon } from '#/zelkui/src/vector-icons/contact-support-icon';
import { CreditCardIcon } from '#/zelkui/src/vector-icons/credit-card-icon';
import { EmptyCarePlanIcon } from '#/zelkui/src/vector-icons/empty-care-plan-icon';
import { ErrorIcon } from '#/zelkui/src/vector-icons/error-icon';
import { FAQIcon } from '#/zelkui/src/vector-icons/faq-icon';
import { FiltersIcon } from '#/zelkui/src/vector-icons/filters-icon';
import { GalleryIcon } from '#/zelkui/src/vector-icons/gallery-icon';
import { HelpCircleIcon } from '#/zelkui/src/vector-icons/help-circle-icon';
import { InstructionsIcon } from '#/zelkui/src/vector-icons/instructions-icon';
import { IntentIcon } from '#/zelkui/src/vector-icons/intent-icon';
import { LabOrderIcon } from '#/zelkui/src/vector-icons/lab-order-icon';
import { LabResultsIcon } from '#/zelkui/src/vector-icons/lab-results-icon';
import { LabsIcon } from '#/zelkui/src/vector-icons/labs-icon';
import { MeProfileIcon } from '#/zelkui/src/vector-icons/me-profile-icon';
import { MembershipIcon } from '#/zelkui/src/vector-icons/membership-icon';
import { OrvaneCreshAvatarIcon } from '#/zelkui/src/vector-icons/orvane-cresh-avatar-icon';
import { OrvaneCreshClinicianNoteIcon } from '#/zelkui/src/vector-icons/orvane-cresh-clinician-note-icon';
import { OrvaneCreshLabsIcon } from '#/zelkui/src/vector-icons/orvane-cresh-labs-icon';
import { OrvaneCreshPrescriptionIcon } from '#/zelkui/src/vector-icons/orvane-cresh-prescription-icon';
import { OrvaneCreshReferralsIcon } from '#/zelkui/src/vector-icons/orvane-cresh-referrals-icon';
import { OrvaneCreshTasksIcon } from '#/zelkui/src/vector-icons/orvane-cresh-tasks-icon';
import { PaperclipIcon } from '#/zelkui/src/vector-icons/paperclip-icon';
import { PrescriptionIcon } from '#/zelkui/src/vector-icons/prescription-icon';
import { RecordsAlertIcon } from '#/zelkui/src/vector-icons/records-alert-icon';
import { ReferralsIcon } from '#/zelkui/src/vector-icons/referrals-icon';
import { SearchIcon } from '#/zelkui/src/vector-icons/search-icon';
import { SearchIconVI } from '#/zelkui/src/vector-icons/search-icon-vi';
import { SendMessageIcon } from '#/zelkui/src/vector-icons/send-message-icon';
import { SettingsIcon } from '#/zelkui/src/vector-icons/settings-icon';
import { SignedInIcon } from '#/zelkui/src/vector-icons/signed-in-icon';
import { TasksIcon } from '#/zelkui/src/vector-icons/tasks-icon';
import { UndoIcon } from '#/zelkui/src/vector-icons/undo-icon';
import { UserSettings } from '#/zelkui/src/vector-icons/user-settings';
import { WorldIcon } from '#/zelkui/src/vector-icons/world-icon';
import { ZelkAvatarIcon } from '#/zelkui/src/vector-icons/zelk-avatar-icon';
import { ZidiruPlusIcon } from '#/zelkui/src/vector-icons/zidiru-plus-icon';
import { PictureTable } from '../picture-table';
import type { Section } from '../section';

/**
 * Works above the function because declarations are hoisted. The two icon maps below are consts,
 * but they are read only when the component renders, after the module has loaded.
 */
export const vectorIcons: Section = { title: 'Vector icons', Content: VectorIcons };

/**
 * The shorthand keys become the captions, so a caption is the imported name and doesn't depend on
 * what the component calls itself. An icon imported above shows up in the table only once it is
 * listed here or in `byEdition`.
 */
const common = {
  CameraIcon,
  CameraOutlineIcon,
  CareTeamIcon,
  ChatsIcon,
  CheckCircleIcon,
  CheckIcon,
  CheckmarkIcon,
  ClinicianNoteIcon,
  CreditCardIcon,
  EmptyCarePlanIcon,
  ErrorIcon,
  FiltersIcon,
  GalleryIcon,
  HelpCircleIcon,
  InstructionsIcon,
  IntentIcon,
  LabOrderIcon,
  LabResultsIcon,
  LabsIcon,
  MeProfileIcon,
  MembershipIcon,
  OrvaneCreshAvatarIcon,
  OrvaneCreshClinicianNoteIcon,
  OrvaneCreshLabsIcon,
  OrvaneCreshPrescriptionIcon,
  OrvaneCreshReferralsIcon,
  OrvaneCreshTasksIcon,
  PaperclipIcon,
  PrescriptionIcon,
  RecordsAlertIcon,
  ReferralsIcon,
  SearchIconVI,
  SearchIcon,
  SendMessageIcon,
  TasksIcon,
  UndoIcon,
  UserSettings,
  WorldIcon,
  ZelkAvatarIcon,
  ZidiruPlusIcon,
};
/**
 * These are called with the partner type and are not rendered themselves. Moved to `common`, such
 * a function would be used as a component and get props where it expects a partner type. The keys
 * must differ from those in `common`, as both sets share one table.
 */
const byEdition = { CommunicationPreferencesIcon, ContactSupportIcon, FAQIcon, SettingsIcon, SignedInIcon };

/**
 * Takes its two inputs from different places: the fill from the theme through a hook, the partner
 * type from the service container.
 */
function VectorIcons() {
  const fill = useTheme().zelkui_colors.text_general;
  // Asked for at render rather than at load, so the service has to be in the container by the time
  // this section is shown, not when it is imported.
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  // `as const` keeps each pair a tuple of name and component. Without it TypeScript would infer an
  // array of either type, and `Icon` below could be a string, which doesn't fit the way it is
  // rendered.
  const own = Object.entries(byEdition).map(([name, iconOf]) => [name, iconOf(edition)] as const);
  // The maximum sizes limit large drawings without stretching small ones. `Icon` is a local name
  // for whichever component the pair holds; it needs the capital letter, since JSX reads a
  // lowercase tag as a built-in element.
  return (
    <PictureTable
      pictures={[...Object.entries(common), ...own].map(([name, Icon]) => [
        name,
        <Icon key={name} fill={fill} style={{ maxWidth: 100, maxHeight: 75 }} />,
      ])}
    />
  );
}
