import type { Subscription } from './links/types';

/** Those who want to hear of one kind of event. */
export class Listeners<Event> {
  private readonly listeners = new Set<{ listener: (event: Event) => void }>();

  add(listener: (event: Event) => void): Subscription {
    const entry = { listener };
    this.listeners.add(entry);
    return { remove: () => this.listeners.delete(entry) };
  }

  emit(event: Event): void {
    for (const { listener } of [...this.listeners]) listener(event);
  }

  clear(): void {
    this.listeners.clear();
  }
}
