import type { ReactNode } from 'react';
import type { ColorName } from '../color';

export interface ExpandableHeaderProps {
  renderLeftSection: () => ReactNode;
  renderRightSection?: () => ReactNode;
  title?: string;
  /** Null leaves the whole line out, with its chevron. */
  subTitle?: string | null;
  /** For light ground. */
  invert?: boolean;
  /** Of the panel. */
  backgroundColor?: ColorName;
  /** Drawn in the bar, below its sections. */
  renderMiddleSection?: (isCollapsed: boolean) => ReactNode;
  /** The panel; without it the header is a plain title bar. */
  renderExpandableView?: () => ReactNode;
  /** Called when the header starts to unfold. */
  playSymptomAnimation?: () => void;
  /** Called at the end of each movement. */
  didToggleExpandableSection?: (isHidden: boolean) => void;
  shouldDisableExpand?: boolean;
  // Any of these three leaves the chevron out.
  shouldShowSteps?: boolean;
  doctorName?: string;
  hideExpandableIcon?: boolean;
  testID?: string;
}
