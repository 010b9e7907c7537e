import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { navigateToPhonePrompt } from '../../../services/login/prompt-navigators';
import type { UrlHandler } from '../app-url-controller';
import { isDeepLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

const isApplicable: UrlHandler['isApplicable'] = (_, url) => isDeepLinkApplicable(url, [QueryMapping.accountCreate]);

/** A number makes the health history that is on the phone an account that can be logged in to. */
export const accountCreateInHandler: UrlHandler = {
  isApplicable,
  apply: () => navigateToPhonePrompt({ mode: 'signup', secondary: 'guest' }),
};

export const accountCreateLoggedOutHandler: UrlHandler = {
  isApplicable,
  apply: () => NavService.reset(Routes.Welcome),
};
