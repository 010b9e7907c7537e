import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { appendLanguageToUrl } from '../utils/locale/append-language-to-url';

/** Opens the page whose address the content keeps under the key, in the member's language. */
export function openDocument(code: string, options?: ParamsOf<typeof Routes.WebviewCard>): void {
  const content = Container.getInstance(Ids.Content);
  const address = content.getField({ type: 'appStrings', code, name: 'value', defaultValue: '' });
  NavService.navigate(Routes.WebviewCard, { uri: appendLanguageToUrl(address), ...options });
}
