import { useEffect, useRef, useState } from 'react';
import { keepUnfinished, readUnfinished } from '../unfinished';

/** What is chosen in a list, kept until it is emptied, however often the list is closed and the app left. */
export function useKept<Value>(id: string | undefined, initial: () => Value[]) {
  const [chosen, setChosen] = useState(initial);
  const isTouched = useRef(false);

  useEffect(() => {
    if (!id) return;
    void readUnfinished<Value[]>(id).then((kept) => kept && !isTouched.current && setChosen(kept));
  }, [id]);

  const keep = (values: Value[]) => {
    isTouched.current = true;
    if (id) keepUnfinished(id, values.length > 0 ? values : undefined);
  };
  const choose = (values: Value[]) => {
    setChosen(values);
    keep(values);
  };
  return [chosen, choose, () => keep([])] as const;
}
