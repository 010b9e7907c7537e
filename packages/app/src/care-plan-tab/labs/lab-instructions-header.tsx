/*
 * Gives the lab screens one common inverted header, whose back button leaves the route it was
 * drawn on.
 */
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Header } from '#/zelkui/src/header/header';

/** Of the screens about labs. */
export function LabInstructionsHeader({ title }: { title: string | undefined }) {
  return <Header invert showBack focusOnMount centerTitle={title} onLeftIconPress={useLeaveOwnRoute()} />;
}
