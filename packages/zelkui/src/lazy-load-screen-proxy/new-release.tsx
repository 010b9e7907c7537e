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
      title={content.getString('common.new_release.title')}
      message={content.getString('common.new_release.body')}
      action={{ title: content.getString('common.new_release.reload'), onPress: appCode.reload }}
    />
  );
}
