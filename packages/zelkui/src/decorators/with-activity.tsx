import type { ComponentType } from 'react';
import { createHOC, type DecoratorProps } from '#/decorators/src/create-hoc';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { Activity } from './activity';
import { type ComponentWithActivityProps, useActivity } from './use-activity';

/** Gives a screen an overlay for its slow work. */
export function withActivity<Props extends ComponentWithActivityProps>(component: ComponentType<Props>) {
  return createHOC(WithActivity, component, 'withActivity');
}

function WithActivity({ inner: Inner, settings: _, ...props }: DecoratorProps<ComponentWithActivityProps>) {
  const { shown, activity } = useActivity();
  return (
    <>
      <Inner {...props} {...activity} />
      {shown && (
        <Activity opaque={shown.opaque}>
          {shown.text && <Text typo={Typography.SystemLabel}>{shown.text}</Text>}
        </Activity>
      )}
    </>
  );
}
