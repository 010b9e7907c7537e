/** A first-in, first-out queue for one consumer, who waits while it is empty. */
export class EndlessQueue<Item> {
  private readonly items: Item[] = [];
  private wake: (() => void) | undefined;

  add(...items: Item[]): void {
    this.items.push(...items);
    this.wake?.();
  }

  some(test: (item: Item) => boolean): boolean {
    return this.items.some(test);
  }

  async take(): Promise<Item> {
    for (;;) {
      const item = this.items.shift();
      if (item !== undefined) return item;
      await new Promise<void>((resolve) => {
        this.wake = resolve;
      });
    }
  }
}
