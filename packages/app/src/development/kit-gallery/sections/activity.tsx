/*
 * Shows the activity indicator on demand: withActivity supplies the two callbacks, and a press
 * calls one at once and the other later.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#/zelkui/src/button/button';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import type { Section } from '../section';

const Saving = withActivity(({ showActivity, hideActivity }: ComponentWithActivityProps) => (
  <Button
    onPress={() => {
      showActivity('Saving your answers');
      // Nothing is really saved; the timer stands for the work and ends the indicator after three
      // seconds.
      setTimeout(hideActivity, 3000);
    }}
  >
    Save
  </Button>
));

export const activity: Section = {
  title: 'Activity',
  Content: () => (
    <View style={styles.screen}>
      <Saving />
    </View>
  ),
};

const styles = StyleSheet.create({
  screen: { height: 240, alignItems: 'center', justifyContent: 'center' },
});
