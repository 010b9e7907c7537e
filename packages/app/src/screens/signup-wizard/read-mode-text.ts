import { Container } from '#/services/src/container';
import type { ContentVariables } from '#/services/src/contracts/content';
import type { LoginMode } from '#/services/src/contracts/login';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';

type Keys = Partial<Record<LoginMode, TextKey>>;

const keys = {
  title: { signin: 'common.login', signup: 'common.signup' },
  phone: { signin: 'auth.signin.phone', signup: 'auth.signup.phone' },
  email: { signin: 'auth.signin.email', signup: 'auth.signup.email' },
  suggestEmail: { signin: 'auth.signin.suggestEmail', signup: 'auth.signup.suggestEmail' },
  suggestPhone: { signin: 'auth.signin.suggestPhone', signup: 'auth.signup.suggestPhone' },
  passwordSuggestPhone: { signin: 'auth.signin.password.suggestPhone', signup: 'auth.signup.password.suggestPhone' },
  emailVerifyExplain: { signin: 'auth.signin.email.verify.explain', signup: 'auth.signup.email.verify.explain' },
} satisfies Record<string, Keys>;

/** Texts of the prompts that say what the number or address is for. The other modes speak without them. */
export function readModeText(
  name: keyof typeof keys,
  mode: LoginMode | undefined,
  variables?: ContentVariables,
): string | undefined {
  const byMode: Keys = keys[name];
  const key = mode && byMode[mode];
  return key && Container.getInstance(Ids.Content).getString(key, undefined, variables);
}
