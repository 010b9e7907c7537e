import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { popupScreens } from './popup-screens';
import { sheetKeyboard } from './test/fake-sheet';
import { Themed } from './test/themed';

const Plain = () => <Text>plain</Text>;
const screens = {
  [Routes.MainScreenTabsMenu]: { component: Plain },
  [Routes.AppChat]: { component: Plain },
  [Routes.Offer]: { component: Plain },
  ...Object.fromEntries(popupScreens.map(({ name, ...popup }) => [name, popup])),
};

type Note = (name: string) => () => void;

/** Opens a popup over the chat. Each call of it is noted with the screen that was on top at the time. */
async function openPopup(route: string, params: (note: Note) => object) {
  const notes: string[] = [];
  const note: Note = (name) => () => void notes.push(`${name} over ${openScreens()?.at(-1)}`);
  await renderApp(screens, Themed);
  act(() => NavService.navigate(Routes.AppChat));
  await act(async () => NavService.navigateByName(route, params(note)));
  return notes;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/** A press that nobody consumes takes the navigator back a screen. */
const back = () =>
  act(() => {
    if (!handleHardwareBack()) NavService.back();
  });
const chatOnTop = [Routes.MainScreenTabsMenu, Routes.AppChat];

const Question = ({ closeDrawer, dismiss }: { closeDrawer?: () => void; dismiss?: () => void }) => (
  <Text accessibilityRole="button" onPress={closeDrawer ?? dismiss}>
    Yes
  </Text>
);

// A closing popup takes itself off the stack and nothing else, and tells its caller once, however it is closed.
test.each([
  [Routes.PopupModal, 'its cross', () => press('Close'), 'onCancel over app_chat'],
  [Routes.PopupModal, 'hardware back', back, 'onCancel over app_chat'],
  [Routes.SmallPopupModal, 'its button', () => press('Keep'), 'onCancel over app_chat'],
  [Routes.SmallPopupModal, 'hardware back', back, 'onCancel over app_chat'],
  [Routes.PopupDrawer, 'its cross', () => press('Close'), 'onCancel over popup_drawer'],
  [Routes.PopupDrawer, 'hardware back', back, 'onCancel over popup_drawer'],
  [Routes.GenericPopup, 'its cross', () => press('Close Pop-up'), 'closeDrawer over generic_popup'],
  [Routes.GenericPopup, 'its content', () => press('Yes'), 'closeDrawer over generic_popup'],
  [Routes.GenericPopup, 'hardware back', back, 'closeDrawer over generic_popup'],
  [Routes.GenericModal, 'its content', () => press('Yes'), undefined],
  [Routes.GenericModal, 'hardware back', back, undefined],
  [Routes.BottomSheet, 'hardware back', back, 'handleClose over bottom_sheet'],
])('%s closes by %s', async (route, _, leave, noted) => {
  const notes = await openPopup(route, (note) => ({
    title: 'Cancel this visit?',
    cancelTitle: 'Keep',
    showClose: true,
    component: Question,
    componentProps: {},
    onCancel: note('onCancel'),
    handleClose: note('handleClose'),
    closeDrawer: route === Routes.GenericPopup ? note('closeDrawer') : undefined,
  }));
  act(() => {
    leave();
    if (leave !== back) leave();
  });
  expect(openScreens()).toEqual(chatOnTop);
  expect(notes).toEqual(noted ? [noted] : []);
});

test('a popup without a way to cancel must be answered, and says so to hardware back', async () => {
  const forced = { title: 'New terms', primaryButtonTitle: 'Accept', onPressPrimary: (close: () => void) => close() };
  await openPopup(Routes.PopupModal, (note) => ({ ...forced, onCancel: note('onCancel') }));
  back();
  expect(openScreens()).toEqual([...chatOnTop, Routes.PopupModal]);
  press('Accept');
  expect(openScreens()).toEqual(chatOnTop);

  await openPopup(Routes.GenericPopup, () => ({ component: Question, componentProps: {}, enableBackPress: false }));
  back();
  expect(openScreens()).toEqual([...chatOnTop, Routes.GenericPopup]);
});

test.each([Routes.PopupModal, Routes.SmallPopupModal])(
  '%s tells a dismissal from a cancel that means "go on"',
  async (route) => {
    const notes = await openPopup(route, (note) => ({
      showClose: true,
      onCancel: note('onCancel'),
      onDismiss: note('onDismiss'),
    }));
    back();
    expect(notes).toEqual(['onDismiss over app_chat']);
  },
);

test('what a caller does about the closing itself is not done twice', async () => {
  // It leaves the screen below too, as the scheduler does.
  await openPopup(Routes.SmallPopupModal, () => ({ cancelTitle: 'Keep', onCancel: () => NavService.back() }));
  press('Keep');
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);

  await openPopup(Routes.PopupDrawer, () => ({ onCancel: () => NavService.back() }));
  press('Close');
  expect(openScreens()).toEqual(chatOnTop);

  await openPopup(Routes.GenericPopup, () => ({ closeDrawer: () => NavService.navigate(Routes.MainScreenTabsMenu) }));
  back();
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

test('a double tap answers a popup once', async () => {
  const notes = await openPopup(Routes.PopupModal, (note) => ({
    primaryButtonTitle: 'Cancel the visit',
    onPressPrimary(close: () => void) {
      note('answered')();
      close();
    },
  }));
  act(() => {
    press('Cancel the visit');
    press('Cancel the visit');
  });
  expect(notes).toEqual(['answered over popup_modal']);
});

test('a popup that opens the next screen takes only itself away', async () => {
  const next = (open: () => void) => ({ submitTitle: 'Leave', onSubmit: open });
  await openPopup(Routes.SmallPopupModal, () => next(() => NavService.navigateByName(Routes.Offer)));
  press('Leave');
  expect(openScreens()).toEqual([...chatOnTop, Routes.Offer]);

  await openPopup(Routes.SmallPopupModal, () =>
    next(() => NavService.navigate(Routes.SmallPopupModal, { title: 'Sorry to see you go' })),
  );
  press('Leave');
  expect(openScreens()).toEqual([...chatOnTop, Routes.SmallPopupModal]);
  expect(screen.getByText('Sorry to see you go')).toBeTruthy();
});

test('a sheet goes down first, tells its caller, and leaves', async () => {
  const notes = await openPopup(Routes.BottomSheet, (note) => ({
    title: 'Care team',
    handleClose: note('handleClose'),
    handleBackDropTapped: note('handleBackDropTapped'),
    children: <TextInput placeholder="Message" />,
  }));
  // An input that the sheet doesn't know of is left behind the keyboard.
  fireEvent(screen.getByPlaceholderText('Message'), 'focus', { nativeEvent: { target: 7 } });
  expect(sheetKeyboard.state.target).toBe(7);
  press('Close');
  await act(async () => {});
  expect(notes).toEqual(['handleClose over bottom_sheet', 'handleBackDropTapped over bottom_sheet']);
  expect(openScreens()).toEqual(chatOnTop);
});
