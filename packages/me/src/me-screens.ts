import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { FamilyInstance, ProfileGroup } from '#/wire/src/profile';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

export interface GroupEditorParams {
  group: ProfileGroup;
  /** The entry to edit; without one the editor adds an entry. */
  instance?: FamilyInstance;
  /** Empty for the account holder. */
  memberId?: string;
  /** Gets the group after an add or a removal. */
  onUpdate?: (group: ProfileGroup) => void;
  /** Runs after an add or a removal, once the editor has closed. */
  onUpdateReview?: () => unknown;
  /** Runs in place of going back, once the answers are sent, and after a removal. */
  onDoneOverride?: () => unknown;
  showsDone?: boolean;
  autoFocusSearch?: boolean;
  /** The question whose editor opens at once. */
  questionId?: string;
  analyticsExtra?: { context: string; source?: string };
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    /** Without a member's id it is the account holder's. */
    [Routes.MeSection]: { memberId?: string; memberName?: string; onBack?: () => void };
    [Routes.GroupEditor]: GroupEditorParams;
    [Routes.Members]: undefined;
  }
}

const Me2 = lazyScreen(async () => (await import('./section/me2')).Me2);
const GroupEditor = lazyScreen(async () => (await import('./group-editor/group-editor')).GroupEditor);
const MembersPage = lazyScreen(async () => (await import('./members/members-page')).MembersPage);

export const meScreens: ScreenRegistration[] = [
  { name: Routes.MeSection, component: Me2 },
  { name: Routes.GroupEditor, component: GroupEditor },
  { name: Routes.Members, component: MembersPage },
];
