import { useState } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { FamilyInstance, ProfileGroup } from '#/wire/src/profile';
import type { GroupEditorParams } from '../me-screens';
import { objectNameOf } from '../profile-utils/read-group';

export interface GroupHostProps extends Pick<GroupEditorParams, 'group' | 'analyticsExtra' | 'onUpdateReview'> {
  memberId: string;
  editorShowsDone?: boolean;
}

/** A group as the editor has last left it, and the ways into that editor. */
export function useGroup({ group: given, editorShowsDone, memberId, analyticsExtra, onUpdateReview }: GroupHostProps) {
  const [group, onUpdate] = useState<ProfileGroup>(given);

  const openEditor = (opening?: Partial<GroupEditorParams>) =>
    NavService.navigate(Routes.GroupEditor, { group, onUpdate, memberId, analyticsExtra, onUpdateReview, ...opening });

  const track = (action: 'add' | 'adddetails') => {
    const object = objectNameOf(given);
    const properties = { context: analyticsExtra?.context };
    if (object) void Container.getInstance(Ids.Analytics).trackButtonPress(`${object}_${action}`, properties);
  };

  return {
    group,
    add() {
      if (!group.add_family_item) return openEditor();
      track('add');
      openEditor({ autoFocusSearch: true });
    },
    edit(instance: FamilyInstance) {
      track('adddetails');
      openEditor({ instance, showsDone: editorShowsDone });
    },
  };
}
