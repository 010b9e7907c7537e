import { type ComponentType, useEffect, useState } from 'react';
import { ScreenBoundary } from './screen-boundary';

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
 * A screen whose code is loaded when it is first shown. Until then it draws the placeholder, or nothing; after a failure it
 * says so, and can be tried again.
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

/** Screens that are shown, but whose code has not come. */
let awaited = 0;
export const isScreenAwaited = () => awaited > 0;

function LazyScreen<Props extends object>({ source, props }: { source: Source<Props>; props: Props }) {
  return (
    <ScreenBoundary>
      <LoadedScreen source={source} props={props} />
    </ScreenBoundary>
  );
}

function LoadedScreen<Props extends object>({ source, props }: { source: Source<Props>; props: Props }) {
  const [Screen, setScreen] = useState(() => source.screen);
  const [failure, setFailure] = useState<{ error: unknown }>();

  useEffect(() => {
    // It may have come since it was first drawn.
    if (source.screen) return setScreen(() => source.screen);
    awaited += 1;
    loadScreen(source)
      .then(
        (screen) => setScreen(() => screen),
        (error) => setFailure({ error }),
      )
      .finally(() => {
        awaited -= 1;
      });
  }, [source]);

  if (failure) throw failure.error;
  if (Screen) return <Screen {...props} />;
  return source.placeholder ? <source.placeholder /> : null;
}
