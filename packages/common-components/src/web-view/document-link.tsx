/*
 * Fills the page with a notice and a button in place of the document itself. Nothing opens by
 * itself: the address goes to `links.openBrowser` when the person presses the button. The texts
 * come from the content service, and the component keeps no state.
 */
import FileText from 'lucide-react-native/icons/file-text';
import { StyleSheet } from 'react-native';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { View } from '#/zelkui/src/view/view';

/** In a browser a document opens in a tab of its own, where all its pages can be read, printed and kept. */
export function DocumentLink({ address }: { address: string }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={styles.page}>
      <EmptyState
        illustration={<Illustration icon={FileText} />}
        title={content.getString('web_view.document.title', '')}
        message={content.getString('web_view.document.body', '')}
        action={{
          title: content.getString('care.plan.referrals.action.button.label', 'View PDF'),
          // `void` drops the returned promise, so nothing here waits for the browser or learns how
          // the opening ended.
          onPress: () => void links.openBrowser(address),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
