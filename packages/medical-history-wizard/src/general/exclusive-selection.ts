import { action, makeObservable, observableRef } from 'mobx';

/** A choice of several options, in which some, such as "None of the above", can only stand alone. */
export class ExclusiveSelection<Value> {
  /** In the order in which they were chosen. */
  values: Value[] = [];

  constructor(private readonly isSingleChoice: (value: Value) => boolean) {
    makeObservable(this, { values: observableRef, toggle: action, replace: action });
  }

  get isSingleChoiceSelected(): boolean {
    return this.values.some(this.isSingleChoice);
  }

  toggle(value: Value): void {
    if (this.values.includes(value)) this.values = this.values.filter((other) => other !== value);
    else if (this.isSingleChoice(value)) this.values = [value];
    else this.values = [...this.values.filter((other) => !this.isSingleChoice(other)), value];
  }

  replace(values: Value[]): void {
    this.values = values;
  }
}
