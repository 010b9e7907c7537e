import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

export function trackPress(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target);
}
