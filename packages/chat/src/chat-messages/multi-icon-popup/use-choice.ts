import { useState } from 'react';

/** The values chosen among pictures. A second press takes one back, also where only one may be chosen. */
export function useChoice(isSingleChoice: boolean | undefined) {
  const [selected, setSelected] = useState<unknown[]>([]);
  const toggle = (value: unknown) => {
    const others = selected.filter((other) => other !== value);
    setSelected(selected.includes(value) ? others : [...(isSingleChoice ? [] : others), value]);
  };
  return { selected, toggle };
}

/** The values that are chosen and the others, both in the order of the options. */
export function splitChoice(options: Array<{ value?: unknown }>, selected: unknown[]): [unknown[], unknown[]] {
  const values = options.map(({ value }) => value);
  return [values.filter((value) => selected.includes(value)), values.filter((value) => !selected.includes(value))];
}
