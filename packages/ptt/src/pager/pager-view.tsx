import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { TabView } from 'react-native-tab-view';
import { layoutDirection } from '#/platform/src/layout-direction';
import { swipeStyles } from '#/zelkui/src/style/swipe-styles';
import type { PagerModel } from '../pager-model';

/** A page has slid into place after this many milliseconds. */
const SLIDE = 450;

/** One page a child. A page is first drawn when it is shown, or when its neighbour has come to rest. */
export const PagerView = observer(function PagerView(props: { model: PagerModel; children: ReactElement[] }) {
  const { model, children: pages } = props;
  const { position } = model;
  const { width } = useWindowDimensions();
  const [restingAt, setRestingAt] = useState<number>();
  useEffect(() => {
    const slide = setTimeout(() => setRestingAt(position), SLIDE);
    return () => clearTimeout(slide);
  }, [position]);

  return (
    <View testID="ptt_view_pager" style={styles.fill}>
      <TabView
        lazy
        lazyPreloadDistance={restingAt === position ? 1 : 0}
        navigationState={{ index: position, routes: pages.map((_, index) => ({ key: String(index), index })) }}
        onIndexChange={model.pageTo}
        animationEnabled={!useReducedMotion()}
        direction={layoutDirection.isRTL() ? 'rtl' : 'ltr'}
        initialLayout={{ width }}
        style={swipeStyles.pager}
        renderTabBar={() => null}
        renderScene={({ route: { index } }) => (
          // In a browser the keyboard must not reach into a page that lies beside the screen.
          <View style={styles.fill} {...{ inert: index !== position }}>
            {pages[index]}
          </View>
        )}
      />
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
