import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Markdown } from '#/zelkui/src/markdown/markdown';

export function ContactCareTeamFooterText() {
  return (
    <View style={styles.row}>
      <Markdown textAlign="center">
        {Container.getInstance(Ids.Content).getLongString('contact.care.team.footer.text.link')}
      </Markdown>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', marginVertical: Spacing.inGroup },
});
