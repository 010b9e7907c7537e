import { Text } from '#/zelkui/src/text/text';
import { Screen } from '../screen/screen';

/** Stands on the routes of the dosage and the single choice, which nothing opens. */
export function PlaceholderModal() {
  return (
    <Screen invert showBack>
      <Text align="center">Placeholder</Text>
    </Screen>
  );
}
