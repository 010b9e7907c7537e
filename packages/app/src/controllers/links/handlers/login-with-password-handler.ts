import { navigateToEmailPasswordPrompt } from '../../../services/login/prompt-navigators';
import { getState } from '../../../store/store-holder';
import { isReady } from '../../../store/user/user-selectors';
import type { UrlHandler } from '../app-url-controller';
import { isDeepLinkApplicable } from '../link-kinds';
import { QueryMapping } from '../query-mapping';

export const loginWithPasswordHandler: UrlHandler = {
  isApplicable: (_, url) => isDeepLinkApplicable(url, [QueryMapping.loginWithPassword]),
  apply: () => navigateToEmailPasswordPrompt({ mode: 'signin', ...(!isReady(getState()) && { secondary: 'guest' }) }),
};
