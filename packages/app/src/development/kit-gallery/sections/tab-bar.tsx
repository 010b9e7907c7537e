/*
 * Shows the app's tab bar twice, with the home tab and then the care plan tab active, inside the
 * providers for the store and the safe area.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { carePlanTab, homeTab } from '../../../screens/main-tabs/tabs';
import { TabsBar } from '../../../screens/main-tabs/tabs-bar';
import { getStore } from '../../../store/store-holder';
import type { Section } from '../section';

export const tabBar: Section = {
  title: 'Tab bar',
  isWide: true,
  // The store is fetched during render, so importing this module doesn't need it yet.
  Content: () => (
    <Provider store={getStore()}>
      <SafeAreaProvider style={styles.bars}>
        <TabsBar activeTab={homeTab.route} />
        <TabsBar activeTab={carePlanTab.route} />
      </SafeAreaProvider>
    </Provider>
  ),
};

const styles = StyleSheet.create({ bars: { flex: 0, gap: 16 } });
