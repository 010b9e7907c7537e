import { CommonActions } from '@react-navigation/core';
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Routes } from '#/services/src/routes';
import { createBottomTabNavigator } from './create-bottom-tab-navigator';
import { createDrawerNavigator } from './create-drawer-navigator';
import { createStackNavigator } from './create-stack-navigator';
import { launchScreen } from './launch-screen';
import { handOverOwnRoute, leaveOwnRoute, replaceOwnRoute } from './leave-own-route';
import { NavService } from './nav-service';
import { setNotifyExceptionFunc, setNotifyGoBackFunc } from './notify-hooks';
import { openScreens, renderApp } from './test/render-app';
import { handleHardwareBack, useHardwareBack } from './use-hardware-back';

const Home = () => <Text>home</Text>;
const Chat = () => <Text>chat</Text>;
const Offer = () => <Text>offer</Text>;
const List = ({ activeRoute }: { activeRoute?: string }) => <Text>{`list beside ${activeRoute}`}</Text>;
const Popup = () => <Text>popup</Text>;

let timesDrawn = 0;
const Counted = () => <Text>{`drawn as ${useState(() => ++timesDrawn)[0]}`}</Text>;

const Tabs = createBottomTabNavigator(
  { home_tab: { screen: Home }, chats_tab: { screen: Chat } },
  { tabBarComponent: () => null },
);
const photoSteps = {
  idphototake: { screen: Home },
  idphotoreview: { screen: Chat },
  'emergency-contact': { screen: Offer },
};
const PhotoWizard = createStackNavigator(Object.fromEntries(Object.entries(photoSteps)));

const screens = {
  [Routes.MainScreenTabsMenu]: { component: Tabs },
  [Routes.AppChat]: { component: Chat },
  [Routes.Offer]: { component: Offer },
  [Routes.PlexaPhotoIDWizard]: { component: PhotoWizard },
  [Routes.AccountWizard]: { component: PhotoWizard },
  [Routes.PopupModal]: { component: Popup, metadata: { isTransparentModal: true } },
};

const go = (name: string, params?: object) => act(() => void NavService.navigateByName(name, params));

test('what is asked before the container is ready opens once it is', async () => {
  NavService.navigate(Routes.AppChat, { chatId: '1' });
  expect(NavService.getCurrentScreenKey()).toBe('');
  await renderApp(screens);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat]);
  expect(screen.getByText('chat')).toBeTruthy();
});

test('a drawer lies over its screen until it is closed', async () => {
  const Drawers = createDrawerNavigator({ home_tab: { screen: Home } }, { drawerContentComponent: List });
  await renderApp({ [Routes.MainScreenTabsMenu]: { component: Drawers } });
  expect([screen.queryByText('home'), screen.queryByText(/^list/)]).toEqual([expect.anything(), null]);
  act(() => NavService.toggleDrawer());
  expect([screen.queryByText('home'), screen.queryByText('list beside home_tab')]).not.toContain(null);
  act(() => NavService.toggleDrawer());
  expect(screen.queryByText(/^list/)).toBeNull();
});

test('a reset shows the screen that was drawn ahead, and forgets one that was not asked for', async () => {
  await renderApp({ [Routes.AppChat]: { component: Chat }, [Routes.Offer]: { component: Counted } });
  const drawAhead = () => act(() => NavService.dispatch(CommonActions.preload(Routes.Offer)));
  const reset = (name: string) => act(() => NavService.dispatch(CommonActions.reset({ routes: [{ name }] })));
  drawAhead();
  reset(Routes.Offer);
  expect(screen.getByText('drawn as 1')).toBeTruthy();
  reset(Routes.AppChat);
  drawAhead();
  reset(Routes.AppChat);
  reset(Routes.Offer);
  expect(screen.getByText('drawn as 3')).toBeTruthy();
});

test('navigate returns to an open screen and closes what is above', async () => {
  await renderApp(screens);
  go(Routes.AppChat, { chatId: '1' });
  go(Routes.Offer);
  go(Routes.AppChat);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat]);
  expect(NavService.getCurrentRoute()?.params).toEqual({ chatId: '1' });
  go(Routes.AppChat, { visitId: '2' });
  expect(NavService.getCurrentRoute()?.params).toEqual({ visitId: '2' });

  act(() => NavService.navigate(Routes.AppChat, { chatId: '3' }, 'care-team'));
  go(Routes.Offer);
  act(() => NavService.navigate(Routes.AppChat, undefined, 'care-team'));
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat, Routes.AppChat]);
  expect(NavService.getCurrentScreenKey()).toBe('care-team');

  act(() => NavService.navigateToNewInstance(Routes.AppChat));
  expect(openScreens()).toHaveLength(4);
  act(() => NavService.resetFrom([Routes.AppChat]));
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

test('a screen inside the tabs or a wizard opens there, and keeps its place and name', async () => {
  await renderApp(screens);
  expect(NavService.getCurrentScreenKey()).toBe('home_tab');
  go(Routes.ChatsTab, { filter: 'open' });
  expect(NavService.getCurrentScreenKey()).toBe('chats_tab');
  go(Routes.Offer);
  go(Routes.ChatsTab);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  expect(NavService.getCurrentRoute()?.params).toEqual({ filter: 'open' });

  go('idphotoreview', { uri: 'a' });
  expect(NavService.getRouteNameFromCurrentRouteAtFirstIndex()).toBe(Routes.PlexaPhotoIDWizard);
  expect(NavService.getCurrentRoute()).toMatchObject({ name: 'idphotoreview', params: { uri: 'a' } });

  // The account wizard has steps of the same names: a request from inside it stays inside.
  go('userlegalname');
  expect(NavService.getRouteNameFromCurrentRouteAtFirstIndex()).toBe(Routes.AccountWizard);
  go('idphotoreview');
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.PlexaPhotoIDWizard, Routes.AccountWizard]);
  act(() => NavService.dismissStack());
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.PlexaPhotoIDWizard]);
});

test('a screen leaves only its own route, once, wherever it stands', async () => {
  await renderApp(screens);
  go(Routes.AppChat);
  go(Routes.PopupModal, { title: 'first' });
  const first = NavService.getCurrentScreenKey();
  go(Routes.PopupModal, { title: 'second' });
  go(Routes.Offer);

  act(() => {
    leaveOwnRoute(first);
    expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat, Routes.PopupModal, Routes.Offer]);
    leaveOwnRoute(first);
  });
  expect(openScreens()).toHaveLength(4);

  const offer = NavService.getCurrentScreenKey();
  act(() => replaceOwnRoute(offer, Routes.AppChat, { chatId: '7' }));
  act(() => replaceOwnRoute(offer, Routes.Welcome));
  expect(NavService.getCurrentRoute()).toMatchObject({ name: Routes.AppChat, params: { chatId: '7' } });

  // The first screen of a wizard takes the wizard with it. Tabs stay.
  go('idphototake');
  act(() => leaveOwnRoute(NavService.getCurrentScreenKey()));
  expect(openScreens()).not.toContain(Routes.PlexaPhotoIDWizard);
  go(Routes.HomeTab);
  act(() => leaveOwnRoute(NavService.getCurrentScreenKey()));
  expect(NavService.getCurrentScreenKey()).toBe('home_tab');
});

const asked: string[] = [];

const Panel = () => {
  useHardwareBack(() => {
    asked.push('panel');
    return false;
  });
  return null;
};

const Search = () => {
  useHardwareBack(() => {
    asked.push('search');
    return false;
  });
  return <Panel />;
};

test('hardware back asks the innermost component of the focused screen', async () => {
  await renderApp({ ...screens, [Routes.GenericSearch]: { component: Search } });
  go(Routes.GenericSearch);
  expect(handleHardwareBack()).toBe(false);
  expect(asked).toEqual(['panel', 'search']);
  go(Routes.Offer);
  expect(handleHardwareBack()).toBe(false);
  expect(asked).toHaveLength(2);
});

test('back reports the screen that is left, and does nothing on the first one', async () => {
  const left = jest.fn();
  setNotifyGoBackFunc(left);
  await renderApp(screens);
  act(() => NavService.back(true));
  expect(left).not.toHaveBeenCalled();
  go(Routes.Offer, { analyticsScreenName: 'renewal_offer' });
  act(() => NavService.back(true));
  expect(left).toHaveBeenCalledWith('renewal_offer');
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

test('a request for a screen that nobody registered is reported', async () => {
  const failed = jest.fn();
  setNotifyExceptionFunc(failed);
  await renderApp(screens);
  act(() => NavService.navigate(Routes.UpdateZelk));
  expect(failed).toHaveBeenCalledWith({ error: expect.any(Error), context: 'navigation/NavigationService' });
  expect(NavService.isNavigationAvailable(Routes.KnowledgeAgentPopup)).toBe(false);
  expect(NavService.isNavigationAvailable(Routes.ProfileTab)).toBe(true);
});

test('a name from outside opens a registered screen, and any other is reported', async () => {
  const failed = jest.fn();
  setNotifyExceptionFunc(failed);
  await renderApp(screens);
  const opens: boolean[] = [];
  for (const name of ['no_such_screen', Routes.KnowledgeAgentPopup, Routes.Offer]) {
    act(() => void opens.push(NavService.navigateByName(name)));
  }
  expect(opens).toEqual([false, false, true]);
  expect(failed).toHaveBeenCalledTimes(2);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.Offer]);
});

test('the registry names its screens, and those without one only while nobody asks about them', () => {
  NavService.registerScreen(Routes.InsuranceStatus, null);
  expect(NavService.getScreenKeys()).toContain(Routes.InsuranceStatus);
  const popups = NavService.getScreenKeys(({ metadata }) => metadata.isTransparentModal === true);
  expect(popups).toEqual([Routes.PopupModal]);
});

test('a launched screen answers once, and its going away is an answer', async () => {
  await renderApp(screens);
  const launch = async () => {
    const launched = { answer: Promise.resolve(''), choose: (_: string) => {} };
    await act(async () => {
      launched.answer = launchScreen<string>((answer) => {
        launched.choose = answer.resolve;
        NavService.navigateByName(Routes.Offer);
      }, 'canceled wizard');
    });
    return launched;
  };

  const taken = await launch();
  act(() => {
    NavService.back();
    taken.choose('monthly');
  });
  await expect(taken.answer).resolves.toBe('monthly');

  const handedOver = await launch();
  act(() => void handOverOwnRoute(NavService.getCurrentScreenKey(), Routes.AppChat, { chatId: '7' }));
  act(() => handedOver.choose('by the flow’s next screen'));
  await expect(handedOver.answer).resolves.toBe('by the flow’s next screen');

  const left = await launch();
  act(() => void handOverOwnRoute(NavService.getCurrentScreenKey(), Routes.AppChat, { chatId: '8' }));
  go(Routes.HomeTab);
  await expect(left.answer).rejects.toThrow('canceled wizard');
});
