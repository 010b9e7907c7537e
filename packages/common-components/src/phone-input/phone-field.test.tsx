import { screen } from '@testing-library/react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { renderScreen } from '#/testing/src/render';
import { PhoneField } from './phone-field';

test('the countries have their names in the language of the app', async () => {
  jest.spyOn(Container.getInstance(Ids.Content), 'locale', 'get').mockReturnValue('es-US');
  await renderScreen(<PhoneField initValue="+1" />);
  expect(screen.getByLabelText('Estados Unidos +1')).toBeOnTheScreen();
});
