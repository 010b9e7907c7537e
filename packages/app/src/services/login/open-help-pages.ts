import { NavService } from '#/navigation/src/nav-service';
import type { LoginMode } from '#/services/src/contracts/login';
import { Routes } from '#/services/src/routes';
import { getState } from '../../store/store-holder';
import { isReady } from '../../store/user/user-selectors';
import { getFaqAddress } from '../../support/get-faq-address';

/** A login begins anew from there, but a member or guest who uses the app already comes back to where they were. */
export function openHelpPages(mode: LoginMode | undefined): void {
  const beginsAnew = mode === 'signin' && !isReady(getState());
  const onBackPress = beginsAnew ? () => NavService.reset(Routes.Welcome) : undefined;
  NavService.navigate(Routes.WebviewCard, { uri: getFaqAddress(), onBackPress });
}
