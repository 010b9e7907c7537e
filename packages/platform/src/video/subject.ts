import type { Subscription } from '../links/types';
import { Listeners } from '../listeners';

/** A value that others follow: each new listener gets the present one at once. */
export class Subject<Value> {
  private readonly listeners = new Listeners<Value>();

  constructor(private current: Value) {}

  get value(): Value {
    return this.current;
  }

  next(value: Value): void {
    if (Object.is(value, this.current)) return;
    this.current = value;
    this.listeners.emit(value);
  }

  subscribe(listener: (value: Value) => void): Subscription {
    const subscription = this.listeners.add(listener);
    listener(this.current);
    return subscription;
  }
}
