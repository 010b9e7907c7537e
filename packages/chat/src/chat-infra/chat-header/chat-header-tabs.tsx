import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { TabView } from 'react-native-tab-view';
import { useTheme } from 'styled-components/native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { BAR_FONT_SCALE } from '#/zelkui/src/header/bar-font-scale';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { swipeStyles } from '#/zelkui/src/style/swipe-styles';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { ChatHeaderTabModel } from './chat-header-tab-model';
import { isPartnerEdition } from './views/header-parts';

export interface ChatTab {
  key: string;
  title: string;
  component: ReactNode;
  renderWithTabsHidden?: boolean;
}

interface ChatHeaderTabsProps {
  leftTab: ChatTab;
  rightTab: ChatTab;
  chatHeaderTabModel: ChatHeaderTabModel;
}

const SLIDE = 300;

/** The care plan beside the conversation, under a bar that is shut while there is no plan. */
export const ChatHeaderTabs = observer(CarePlanTabBase);

/** The same without following its model. */
export function CarePlanTabBase(props: ChatHeaderTabsProps) {
  const { leftTab, rightTab, chatHeaderTabModel: model } = props;
  const ground = colorFromTheme(useTheme(), Color.BackgroundIrr);
  const { width } = useWindowDimensions();
  const routes = [leftTab, rightTab].map(({ key, title }) => ({ key, title }));
  const pages = new Map(routes.map(({ key }) => [key, model.getCurrentTab(key, rightTab, leftTab)?.component]));
  return (
    <TabView
      navigationState={{ index: model.getIndex(), routes }}
      onIndexChange={model.onIndexChange}
      swipeEnabled={model.tabsExpanded}
      direction={layoutDirection.isRTL() ? 'rtl' : 'ltr'}
      initialLayout={{ width }}
      renderTabBar={() => <TabBar {...props} />}
      renderScene={({ route }) => pages.get(route.key)}
      style={[swipeStyles.frame, isPartnerEdition() && { backgroundColor: ground }]}
    />
  );
}

const TabBar = observer(function TabBar({ leftTab, rightTab, chatHeaderTabModel: model }: ChatHeaderTabsProps) {
  const theme = useTheme();
  const look = {
    height: model.tabHeight,
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    transitionDuration: useReducedMotion() ? 0 : SLIDE,
  };
  return (
    <Animated.View
      role="tablist"
      aria-hidden={!model.tabsExpanded}
      style={[styles.bar, look, { transitionProperty: 'height' }]}
    >
      {[leftTab, rightTab].map(({ key, title }, index) => {
        const focused = index === model.getIndex();
        return (
          <Touchable
            key={key}
            accessibilityRole="tab"
            accessibilityLabel={title}
            accessibilityState={{ selected: focused }}
            testID={index === 0 ? 'left_tab' : 'right_tab'}
            disabled={!model.tabsExpanded}
            style={styles.tab}
            onPress={() => focused || model.onIndexChange(index)}
          >
            <TabIcon
              title={title}
              focused={focused}
              greenCircle={model.shouldRenderGreenCircle(key, rightTab, leftTab)}
            />
            <View
              style={[styles.indicator, focused && { backgroundColor: colorFromTheme(theme, Color.TextGeneral) }]}
            />
          </Touchable>
        );
      })}
    </Animated.View>
  );
});

function TabIcon({ title, focused, greenCircle }: { title: string; focused: boolean; greenCircle: boolean }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.GeneralGood);
  return (
    <View style={styles.label}>
      {greenCircle && <View testID="tab.updated" style={[styles.dot, { backgroundColor }]} />}
      <Text
        typo={focused ? Typography.WebHeaderTitle : Typography.WebInfo}
        numberOfLines={1}
        maxFontSizeMultiplier={BAR_FONT_SCALE}
        style={styles.title}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', overflow: 'hidden' },
  tab: { flex: 1, paddingTop: 5 },
  label: { height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Spacing.tight },
  title: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  indicator: { height: 5, borderRadius: 2.5 },
});
