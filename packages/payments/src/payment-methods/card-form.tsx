import { type ComponentType, lazy, Suspense } from 'react';
import { ProcessorCardForm } from '#/platform/src/card-processor';
import type { CardFormProps } from '#/platform/src/card-processor/types';
import { Activity } from '#/zelkui/src/decorators/activity';

const TypedCardForm: ComponentType<CardFormProps> = lazy(async () => ({
  default: (await import('./typed-card-form')).TypedCardForm,
}));

/** The processor's own form on phones; a browser loads the app's. */
export function CardForm(props: CardFormProps) {
  if (ProcessorCardForm) return <ProcessorCardForm {...props} />;
  return (
    <Suspense fallback={<Activity />}>
      <TypedCardForm {...props} />
    </Suspense>
  );
}
