/*
 * Draws the bottom tab bar and follows a press until its tab has opened. A press marks its tab as
 * pending, shows the activity and waits for openTab; afterwards it clears both, unless a later
 * press has begun in the meantime. The run counter tells whether a press is still the newest,
 * while the pending tab and the activity together decide which button looks busy.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import type { TabBarProps } from '#/navigation/src/create-bottom-tab-navigator';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { ld } from '#/utils/src/feature-flags/ld';
import { Color } from '#/zelkui/src/color';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { locale } from '../../store/user/user-selectors';
import { openTab } from './open-tab';
import { TabButton } from './tab-button';
import { tabRoles } from './tab-roles';
import { carePlanTab, chatsTab, homeTab, profileTab, type Tab } from './tabs';

/**
 * Drawn in the order listed. The busy and badge checks compare these very objects by identity, so
 * a copy of a tab would not match.
 */
const tabs = [homeTab, chatsTab, carePlanTab, profileTab];

export const TabsBar = memo(function TabsBar({ activeTab }: TabBarProps) {
  const theme = useTheme();
  // The labels change with the language.
  useSelector(locale);
  const hasBadge = ld.useLaunchdarklyBoolean('enable-application-badge', false);
  // Held in state so that one instance outlives the renders; with a new one at each render, a
  // press could not learn that it has been overtaken.
  const [presses] = useState(() => new NewestRun());
  const [pressed, setPressed] = useState<Tab>();
  const { shown, activity } = useActivity();

  const press = async (tab: Tab, label: string) => {
    const isNewest = presses.start();
    activity.hideActivity();
    // Whoever comes back before the other tab has opened finds the newest, as after any change of tab.
    if (tab.route === activeTab && !pressed) return;
    setPressed(tab);
    activity.showActivity();
    await openTab(tab, label, isNewest);
    Container.getInstance(Ids.Appboy).refreshContentCards();
    // An overtaken press stops here. After Chats and then Profile, the end of the Chats run must
    // not clear the busy mark that by now belongs to Profile.
    if (!isNewest()) return;
    activity.hideActivity();
    setPressed(undefined);
  };

  return (
    <SafeAreaView
      edges={['bottom']}
      style={[styles.bar, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}
    >
      <View
        accessibilityRole={tabRoles.bar}
        accessibilityLabel={Container.getInstance(Ids.Content).getString('tab.bar')}
        style={styles.tabs}
      >
        {tabs.map((tab) => {
          const label = Container.getInstance(Ids.Content).getString(...tab.label);
          return (
            <TabButton
              key={tab.route}
              tab={tab}
              label={label}
              isActive={tab.route === activeTab}
              isBusy={shown !== undefined && tab === pressed}
              hasBadge={hasBadge && tab === chatsTab}
              onPress={() => void press(tab, label)}
            />
          );
        })}
      </View>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  bar: {
    shadowColor: 'black',
    shadowOpacity: 0.08,
    shadowRadius: 12,
    shadowOffset: { width: 0, height: -2 },
    elevation: 12,
  },
  tabs: { flexDirection: 'row', paddingHorizontal: 8, paddingTop: 8, paddingBottom: 6 },
});
