import { useEffect } from 'react';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { say } from '#/zelkui/src/accessibility/say';

/** Has a screen reader say how much was found whenever a typed search has been answered: the focus stays in the field. */
export function useResultsAnnouncement(query: string | undefined, results: unknown[] | undefined): void {
  const announce = useEvent((found: unknown[] | undefined) => {
    if (!query || !found) return;
    const content = Container.getInstance(Ids.Content);
    const { length: count } = found;
    say(
      count > 0
        ? content.getString('search.results.count', '', { count })
        : content.getString('no.results.accessibility.label', 'No results'),
    );
  });
  useEffect(() => announce(results), [results]);
}
