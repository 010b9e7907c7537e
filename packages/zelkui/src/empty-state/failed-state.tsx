import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ErrorIcon } from '../vector-icons/error-icon';
import { EmptyState } from './empty-state';

interface FailedStateProps {
  onRetry: () => void;
  /** Both texts speak of a lost connection when absent. */
  title?: string;
  message?: string;
  testID?: string;
}

/** Takes the place of content that did not load. The screen keeps its header, and so its way back. */
export function FailedState({ onRetry, title, message, testID }: FailedStateProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <EmptyState
      isAlert
      illustration={<ErrorIcon />}
      title={title ?? content.getString('common.error.server.title', 'Something went wrong...')}
      message={message ?? content.getString('common.error.server.body')}
      action={{ title: content.getString('common.tryagain', 'Try again'), onPress: onRetry }}
      testID={testID}
    />
  );
}
