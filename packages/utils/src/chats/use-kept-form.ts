import { useEffect, useState } from 'react';
import { inThisSession } from '../async/session-scope';
import { keepUnfinished, readUnfinished } from '../unfinished';

interface Kept<Form> {
  began: string;
  form: Form;
}

/**
 * The state of a form on a page that a chat has opened. What is entered outlives the page and the app for as long as the
 * form would begin with the same `known`. The last value tells whether it was taken up, for fields that keep their own text.
 */
export function useKeptForm<Form extends object>(draftId: string | undefined, known: Form) {
  const [first] = useState(known);
  const [began] = useState(() => JSON.stringify(known));
  const [form, setForm] = useState(first);
  const [isTakenUp, setTakenUp] = useState(false);
  const [isSameSession] = useState(inThisSession);

  useEffect(() => {
    if (!draftId) return;
    void readUnfinished<Kept<Form>>(draftId).then((kept) => {
      if (kept?.began !== began) return;
      setForm((present) => (JSON.stringify(present) === began ? kept.form : present));
      setTakenUp(true);
    });
  }, [draftId, began]);

  useEffect(() => {
    if (!draftId || form === first || !isSameSession()) return;
    // Whoever takes back what they have entered finds none of it.
    const isChanged = JSON.stringify(form) !== began;
    keepUnfinished(draftId, isChanged ? ({ began, form } satisfies Kept<Form>) : undefined);
  }, [draftId, first, began, form, isSameSession]);

  return [form, setForm, isTakenUp] as const;
}
