import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { FamilyInstance } from '#/wire/src/profile';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { GroupEditorParams } from '../me-screens';
import { EntrySearch } from './entry-search';
import { FamilyInstanceForm } from './family-instance-form';
import { useGroupEditor } from './use-group-editor';

function Editor(props: GroupEditorParams & ComponentWithActivityProps) {
  const { group, instance, memberId = '', showsDone, questionId } = props;
  const editor = useGroupEditor(props);

  useHardwareBack(() => {
    editor.done();
    return true;
  });

  if (!instance && group.search_family) return <EntrySearch {...props} onAdd={editor.add} />;
  return (
    <Screen
      invert
      renderHeader={() => <Header invert showBack centerTitle={group.title} onLeftIconPress={editor.done} />}
      renderFooter={() => (
        <ScreenFooter>
          {showsDone && instance && (
            <ZelkButton title={Container.getInstance(Ids.Content).getString('common.done')} onPress={editor.done} />
          )}
        </ScreenFooter>
      )}
    >
      {instance && (
        <FamilyInstanceForm
          {...{ instance, memberId, questionId }}
          object={editor.object}
          onOpenRow={editor.flushForm}
          onRemove={() => askToRemove(instance, () => editor.remove(instance))}
        />
      )}
    </Screen>
  );
}

function askToRemove(instance: FamilyInstance, onPress: () => void): void {
  const content = Container.getInstance(Ids.Content);
  alerts.alert(
    instance.remove_dialog_title ?? '',
    instance.remove_dialog_text,
    [
      { text: instance.remove_dialog_keep || content.getString('common.cancel', 'Cancel'), style: 'cancel' },
      {
        text: instance.remove_dialog_remove || content.getString('common.remove', 'Remove'),
        style: 'destructive',
        onPress,
      },
    ],
    { cancelable: false },
  );
}

/** Adds an entry to a family of the health profile by a search, or completes or removes one entry. */
export const GroupEditor = mapNavigationToProps(Routes.GroupEditor, [
  'group',
  'instance',
  'memberId',
  'onUpdate',
  'onUpdateReview',
  'onDoneOverride',
  'showsDone',
  'autoFocusSearch',
  'questionId',
  'analyticsExtra',
])(withActivity(Editor));
