import { api } from '#/drelmpy-http-api-client/src/api';
import { startAddingChild } from '#/me/src/manage-profiles/start-adding-child';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { Member } from '#/wire/src/users';
import { trackPress } from '../profile-actions';

export class MembersModel {
  members: Member[] = [];

  async init(): Promise<void> {
    this.members = (await api.getMembers()).members ?? [];
  }

  /** The screen loads the member's history itself, so that no two members ever share a model. */
  onEditMemberPress({ id }: Pick<Member, 'id'>): void {
    NavService.navigate(Routes.HealthProfile, { memberId: id });
  }

  onAddAChild(): void {
    trackPress(ButtonPressTargets.MEMBERSPAGE_PRESSED_ADDCHILD);
    startAddingChild();
  }
}
