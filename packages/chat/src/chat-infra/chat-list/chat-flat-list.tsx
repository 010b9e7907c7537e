import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type ListRenderItem,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewToken,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useIsPrinted } from '#/platform/src/printing/use-is-printed';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { UICanvasTypes } from '../../constants';
import { BusyIndicatorMessage, type CanvasItem } from '../chat-canvas/canvas-item';
import { rowKeyOf } from '../messages/screen-message';
import { ChatMessage, type ChatModels } from './chat-message';
import { ScrollToEndButton } from './scroll-to-end-button';
import { scrollingProps } from './scrolling-props';
import { useFollowNewest } from './use-follow-newest';

const BASIC_CHAT_BOTTOM_MARGIN = 20;

/** With more than this below the view, a button leads back to the newest bubble. */
const FAR_FROM_NEWEST = 500;

/** The same for words that begin in view and go on below it. Of a bubble this is no more than its edge. */
const CUT_OFF = 40;

/** The next page is asked for this many list heights before it is needed. */
const PAGE_AHEAD = 2;

/** A row without content. */
const PAPER_EDGE: CanvasItem = { ...BusyIndicatorMessage, runtimeId: 'paper-edge' };

const SEEN = { itemVisiblePercentThreshold: 90, minimumViewTime: 1000 };

/** The conversation. The list is inverted: its first row and its offset 0 are at the bottom. */
export const ChatFlatList = observer(function ChatFlatList({ model, footerModel, headerModel }: ChatModels) {
  const { canvasItems, canLoadMoreMessages } = model;
  const list = useRef<FlatList<CanvasItem>>(null);
  const isMoving = !useReducedMotion();
  const [height, setHeight] = useState(0);
  const [showScrollToEndButton, setShowScrollToEndButton] = useState(false);
  const [isNearOldest, setNearOldest] = useState(false);
  const isPrinted = useIsPrinted();
  const following = useFollowNewest(list, canvasItems, model.chatEngine.userId);

  const renderItem: ListRenderItem<CanvasItem> = useCallback(
    ({ item }) => (item === PAPER_EDGE ? null : <ChatMessage {...{ item, model, footerModel, headerModel }} />),
    [model, footerModel, headerModel],
  );

  const reachOldest = () => {
    setNearOldest(true);
    model.loadMoreMessages();
  };

  // Asked at every scroll, unlike `onEndReached`: a page that did not come is asked for again.
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    const visible = nativeEvent.layoutMeasurement.height;
    following.onScroll(offset < visible);
    setShowScrollToEndButton(offset > (following.isHolding() ? CUT_OFF : FAR_FROM_NEWEST));
    if (offset > 0 && nativeEvent.contentSize.height - offset - visible < visible) reachOldest();
    else if (offset === 0) setNearOldest(false);
  };

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    setHeight(nativeEvent.layout.height);
    following.onLayout(nativeEvent.layout.height > height);
  };

  return (
    <View style={styles.fill}>
      <FlatList
        ref={list}
        testID="chatList"
        inverted
        // Only when the number of rows changes does the list look how many it is to draw at once.
        data={isPrinted ? [...canvasItems, PAPER_EDGE] : canvasItems}
        keyExtractor={rowKeyOf}
        renderItem={renderItem}
        ListFooterComponent={canLoadMoreMessages ? <EarlierMessages isPlaying={isNearOldest && isMoving} /> : null}
        contentContainerStyle={styles.content}
        initialNumToRender={isPrinted ? canvasItems.length : 10}
        maxToRenderPerBatch={8}
        updateCellsBatchingPeriod={16}
        windowSize={9}
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: height }}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        onTouchMove={following.onTouchMove}
        onLayout={handleLayout}
        onContentSizeChange={following.onContentSizeChange}
        onScrollToIndexFailed={following.scrollToEnd}
        onEndReached={reachOldest}
        onEndReachedThreshold={PAGE_AHEAD}
        viewabilityConfig={SEEN}
        onViewableItemsChanged={reportSeenWidgets}
        {...scrollingProps}
      />
      {showScrollToEndButton && <ScrollToEndButton onPress={following.scrollToEnd} />}
    </View>
  );
});

/** Out of sight it only keeps its room: an animation costs every frame, seen or not. */
function EarlierMessages({ isPlaying }: { isPlaying: boolean }) {
  return (
    <View testID="chat.earlier_messages" style={styles.earlier}>
      {isPlaying && <Lottie source={LottieAnimations.ChatLoadMore} style={styles.dots} />}
    </View>
  );
}

function reportSeenWidgets({ changed }: { changed: ViewToken<CanvasItem>[] }): void {
  for (const { item, isViewable } of changed) {
    if (!isViewable || item.type !== UICanvasTypes.REFERRAL_WIDGET) continue;
    void Container.getInstance(Ids.Analytics).trackWidgetView(item.analyticsTarget);
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: BASIC_CHAT_BOTTOM_MARGIN },
  earlier: { height: 60, alignItems: 'center' },
  dots: { width: 150, height: 60 },
});
