import { appCode } from '#/platform/src/app-code';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { EmptyState } from '../empty-state/empty-state';
import { ErrorIcon } from '../vector-icons/error-icon';

/** Takes the place of what only the new release has. */
export function NewRelease() {
  const content = Container.getInstance(Ids.Content);
  return (
    <EmptyState
      isAlert
      illustration={<ErrorIcon />}
      title={content.getString('common.new_release.title', 'There is a new version')}
      message={content.getString(
        'common.new_release.body',
        'Reload to go on. Whatever you haven’t sent or saved will be lost.',
      )}
      action={{ title: content.getString('common.new_release.reload', 'Reload'), onPress: appCode.reload }}
    />
  );
}
