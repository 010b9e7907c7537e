import { memo } from 'react';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Color } from '../color';
import { SwipeableRow, swipeActionProps } from '../swipeable-row/swipeable-row';
import { Touchable } from '../touchable/touchable';
import { View } from '../view/view';
import { ChatMiddleSection } from './chat-middle-section';
import type { ListItemProps } from './list-item-props';
import { PlainMiddleSection } from './plain-middle-section';
import { RightSection } from './right-section';

/** A row with an icon, texts, and a chevron: of people, or with `isChatListItem` of chats. */
export const ListItem = memo(function ListItem(props: ListItemProps) {
  const { isChatListItem = false, isSwipeable, rightButtons, onSwipe, index, isOpen } = props;
  const Middle = isChatListItem ? ChatMiddleSection : PlainMiddleSection;
  return (
    <SwipeableRow
      side={layoutDirection.isRTL() ? 'left' : 'right'}
      {...{ isSwipeable, rightButtons, onSwipe, index, isOpen }}
    >
      <Touchable testID={props.testID} accessibilityRole="button" onPress={props.onPress} {...swipeActionProps(props)}>
        <View
          backgroundColor={Color.BackgroundNotChat}
          flexDirection="row"
          width="100%"
          style={[{ paddingVertical: 18 }, props.containerStyle]}
        >
          <View
            justifyContent={isChatListItem ? undefined : 'center'}
            style={[{ marginStart: isChatListItem ? 18 : 15 }, props.leftSectionStyle]}
          >
            {props.renderIcon?.()}
          </View>
          <View flex={1} justifyContent="center" style={props.middleSectionStyle}>
            <Middle {...props} />
            {props.renderExtraMiddleContent?.()}
          </View>
          <RightSection {...props} />
        </View>
      </Touchable>
    </SwipeableRow>
  );
});
