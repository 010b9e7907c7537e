/*
 * Draws the start of the header: the caller's own rendering first, then a back button, then a
 * general button with a title or an icon. The last of these is rendered even when it has nothing
 * to show, and is then hidden from screen readers and the keyboard.
 */
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { HeaderButton } from './header-button';
import type { HeaderProps } from './header-props';

const BACK_ICON = 24;

export function LeftSection(props: HeaderProps) {
  const { invert, leftIconName, leftTitle, onLeftIconPress, leftIconTestID, colorOverride } = props;
  // Called before the first return, because hooks have to run in the same order on every render.
  const leaveScreen = useLeaveOwnRoute();
  if (props.renderLeft) return props.renderLeft();
  // Back works without any handler, by leaving the screen; onLeftIconPress replaces that and
  // doesn't add to it. The general button below has no such default.
  if (props.showBack) {
    const content = Container.getInstance(Ids.Content);
    return (
      <HeaderButton
        invert={!invert}
        leftIconName={leftIconName ?? 'backArrow'}
        leftIconOrientation="left"
        leftIconFlipRTL
        leftIconRenderOriginal={props.leftIconRenderOriginal}
        size={BACK_ICON}
        colorOverride={colorOverride}
        onPress={onLeftIconPress ?? leaveScreen}
        testID={leftIconTestID ?? 'navigation_back'}
        accessibilityLabel={props.accessibilityLabelLeftBtn ?? content.getString('common.back', 'Back')}
        accessibilityHint={content.getString('common.back.hint')}
      />
    );
  }
  // Without a title or an icon it only takes up room, and neither a screen reader nor the Tab key should stop there.
  const isShown = Boolean(leftTitle || leftIconName);
  // An icon by itself is the button's main content, and beside a title it moves to the title's
  // left. The label falls back to "Back" when there is neither a label nor a title, so an icon
  // with another meaning, such as closeX, needs accessibilityLabelLeftBtn.
  return (
    <HeaderButton
      accessible={isShown}
      focusable={isShown}
      aria-hidden={!isShown}
      invert={!invert}
      title={leftTitle}
      icon={leftTitle ? undefined : leftIconName}
      leftIconName={leftTitle ? leftIconName : undefined}
      colorOverride={colorOverride}
      onPress={onLeftIconPress}
      testID={leftIconTestID}
      accessibilityLabel={
        props.accessibilityLabelLeftBtn ??
        leftTitle ??
        Container.getInstance(Ids.Content).getString('common.back', 'Back')
      }
    />
  );
}
