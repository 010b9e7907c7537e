import { fireEvent, render, screen } from '@testing-library/react-native';
import { Themed } from '../test/themed';
import { Dropdown } from './dropdown';

const options = [
  { id: 'en', display: 'English', value: 'en' },
  { id: 'he', display: 'עברית', value: 'Hebrew' },
];
const listed = () => options.map(({ display }) => display).filter((display) => screen.queryByText(display));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('typing finds options by their text or their value, and clearing lists them all', () => {
  const [picked, typed] = [jest.fn(), jest.fn()];
  render(
    <Dropdown
      options={options}
      searchable
      searchOptionValue
      noResultsText="Nothing for"
      onOptionSelect={picked}
      onHandleChangeText={typed}
    />,
    { wrapper: Themed },
  );
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search...'), text);
  type('hebr');
  expect(listed()).toEqual(['עברית']);
  type('xx');
  expect(screen.getByText('Nothing for "xx"')).toBeTruthy();
  press('Clear');
  expect(listed()).toEqual(['English', 'עברית']);
  press('English');
  expect(picked).toHaveBeenCalledWith(options[0]);
  expect(listed()).toEqual([]);
  // The field kept the focus, so only the press tells that it is wanted again.
  fireEvent(screen.getByDisplayValue('English'), 'pressIn');
  expect(listed()).toEqual(['English']);
  expect(typed.mock.calls.flat()).toEqual(['hebr', 'xx', '']);
});

test('the plain form shows its pick', () => {
  render(<Dropdown options={options} />, { wrapper: Themed });
  press('Open dropdown');
  press('English');
  expect(listed()).toEqual(['English']);
  expect(screen.getByRole('button', { name: 'Open dropdown' })).toBeTruthy();
});
