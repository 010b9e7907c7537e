import FileDown from 'lucide-react-native/icons/file-down';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';

/** Some browsers save documents instead of showing them. */
export function SavedDocument() {
  const content = Container.getInstance(Ids.Content);
  return (
    <EmptyState
      illustration={<Illustration icon={FileDown} />}
      title={content.getString('web_view.saved.title') ?? ''}
      message={content.getString('web_view.saved.body') ?? ''}
    />
  );
}
