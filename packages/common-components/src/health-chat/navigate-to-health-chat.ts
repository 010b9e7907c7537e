import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { schedule } from '#/utils/src/async/schedule';
import type { ChatRouteParams } from './chat-route-params';

/** A deferred chat opens in the next turn, so that it lands on top of whatever its caller closes first. */
export function navigateToHealthChat(params: ChatRouteParams, deferred = true, replace = false): void {
  const open = () => {
    if (replace) NavService.replaceCurrent(Routes.AppChat, params);
    else NavService.navigate(Routes.AppChat, params);
    // It was asked for whom the chat is. Whoever goes back returns to where they came from.
    NavService.resetFrom([Routes.IntakeProfilePicker]);
  };
  if (deferred) schedule(open);
  else open();
}
