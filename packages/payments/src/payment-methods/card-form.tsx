import { ProcessorCardForm } from '#/platform/src/card-processor';
import type { CardFormProps } from '#/platform/src/card-processor/types';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { Activity } from '#/zelkui/src/decorators/activity';
import { LazyLoadScreenProxy } from '#/zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy';

const TypedCardForm = LazyLoadScreenProxy<CardFormProps>(
  async () => ({ default: (await untilFetched(() => import('./typed-card-form'))).TypedCardForm }),
  {},
  Activity,
);

/** The processor's own form on phones; a browser loads the app's. */
export function CardForm(props: CardFormProps) {
  if (ProcessorCardForm) return <ProcessorCardForm {...props} />;
  return <TypedCardForm {...props} />;
}
