/*
 * Draws the end of the header: the caller's own rendering, or one button with a title or an icon,
 * or nothing.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { HeaderButton } from './header-button';
import type { HeaderProps } from './header-props';

export function RightSection({ invert, rightIconName, rightTitle, onRightIconPress, ...props }: HeaderProps) {
  if (props.renderRight) return props.renderRight();
  // A title shows even without an action, but an icon needs one to appear.
  if (!rightTitle && !onRightIconPress) return null;
  return (
    <HeaderButton
      invert={!invert}
      title={rightTitle}
      icon={rightTitle ? undefined : rightIconName}
      iconRenderOriginal={props.rightIconRenderOriginal}
      rightIconName={rightTitle ? rightIconName : undefined}
      rightIconRenderOriginal={props.rightIconRenderOriginal}
      colorOverride={props.colorOverride}
      onPress={onRightIconPress}
      testID={props.rightIconTestID}
      accessibilityLabel={props.accessibilityLabelRightBtn ?? closeLabel(rightIconName)}
      style={rightTitle ? { minWidth: 100 } : undefined}
    />
  );
}

/**
 * Spares callers the label for the usual close button. Other icons that stand without a title get
 * their spoken name from accessibilityLabelRightBtn.
 */
function closeLabel(iconName: string | undefined): string | undefined {
  return iconName === 'closeX' ? Container.getInstance(Ids.Content).getString('common.close') : '';
}
