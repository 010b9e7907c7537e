/*
 * Fills the page with an illustration, a title and a message, for the case where the document went
 * to the person's files and there is no page to show. It offers no action and keeps no state; its
 * texts come from the content service.
 */
import FileDown from 'lucide-react-native/icons/file-down';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { View } from '#/zelkui/src/view/view';

/** Some browsers save documents instead of showing them. */
export function SavedDocument() {
  const content = Container.getInstance(Ids.Content);
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={styles.page}>
      <EmptyState
        illustration={<Illustration icon={FileDown} />}
        title={content.getString('web_view.saved.title', '')}
        message={content.getString('web_view.saved.body', '')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
