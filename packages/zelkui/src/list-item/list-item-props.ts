import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SwipeProps } from '../swipeable-row/swipeable-row';

type Render = () => ReactNode;
type Style = StyleProp<ViewStyle>;

export interface ListItemProps extends SwipeProps {
  isChatListItem?: boolean;
  title?: string;
  /** Stands in place of the title. */
  renderTitle?: Render;
  renderSubtitle?: Render;
  description?: string;
  /** Stands in place of the description; not in a chat's row. */
  renderDescription?: Render;
  renderIcon?: Render;
  renderBadge?: Render;
  /** Stands in place of badge and chevron. */
  renderRightSection?: Render;
  renderExtraMiddleContent?: Render;
  onPress?: () => void;
  testID?: string;
  containerStyle?: Style;
  leftSectionStyle?: Style;
  middleSectionStyle?: Style;
  rightSectionStyle?: Style;
  titleContainerStyle?: Style;
  subtitleContainerStyle?: Style;
  descriptionContainerStyle?: Style;
}
