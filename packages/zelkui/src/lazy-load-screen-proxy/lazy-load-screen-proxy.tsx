import { type ComponentType, useEffect, useState } from 'react';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ScreenBoundary } from './screen-boundary';

const logger = createLogger('zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy');

export interface LazyScreenOptions {
  gestureEnabled?: boolean;
}

interface Source<Props> {
  loader: () => Promise<{ default: ComponentType<Props> }>;
  placeholder?: ComponentType;
  /** Known from the first showing on. */
  screen?: ComponentType<Props>;
}

/**
 * A screen whose code is loaded when it is first shown. Until then it draws the placeholder, or nothing; after a failed load the next
 * showing tries again.
 */
export function LazyLoadScreenProxy<Props extends object>(
  loader: Source<Props>['loader'],
  screenOptions: LazyScreenOptions = {},
  placeholder?: ComponentType,
) {
  const source: Source<Props> = { loader, placeholder };
  return Object.assign((props: Props) => <LazyScreen source={source} props={props} />, {
    screenOptions,
    /** Loads the screen ahead of its first showing, which then has it at once. */
    preload: () => loadScreen(source),
  });
}

async function loadScreen<Props>(source: Source<Props>): Promise<ComponentType<Props>> {
  source.screen ??= (await source.loader()).default;
  return source.screen;
}

function LazyScreen<Props extends object>({ source, props }: { source: Source<Props>; props: Props }) {
  const [Screen, setScreen] = useState(() => source.screen);

  useEffect(() => {
    // It may have come since it was first drawn.
    if (source.screen) return setScreen(() => source.screen);
    loadScreen(source)
      .then((screen) => setScreen(() => screen))
      .catch((error) => logger.error('A screen did not load', error));
  }, [source]);

  if (Screen) {
    return (
      <ScreenBoundary>
        <Screen {...props} />
      </ScreenBoundary>
    );
  }
  return source.placeholder ? <source.placeholder /> : null;
}
