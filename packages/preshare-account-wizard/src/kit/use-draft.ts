import { useState } from 'react';
import { useFirstWrongField } from '#/zelkui/src/form-field/wrong-fields';

type Form = Record<string, string>;

/**
 * A form's texts. A field is judged when the member leaves it and when the form is sent, and again with every change for
 * as long as it is wrong.
 */
export function useDraft<Fields extends Form>(known: Fields, isValid: (field: keyof Fields, text: string) => boolean) {
  const [form, setForm] = useState(known);
  const [wrong, setWrong] = useState<Array<keyof Fields>>([]);
  const showFirstWrongField = useFirstWrongField();
  const judge = (field: keyof Fields, text: string) =>
    setWrong((former) => [...former.filter((name) => name !== field), ...(isValid(field, text) ? [] : [field])]);

  const change = (field: keyof Fields, text: string) => {
    setForm((former) => ({ ...former, [field]: text }));
    if (wrong.includes(field)) judge(field, text);
  };

  return {
    form,
    change,
    isWrong: (field: keyof Fields) => wrong.includes(field),
    hasErrors: wrong.length > 0,
    /** Marks every field that is wrong, shows the first, and says whether there is none. */
    check(): boolean {
      const found = Object.keys(form).filter((field) => !isValid(field, form[field] ?? ''));
      setWrong(found);
      if (found.length) showFirstWrongField();
      return found.length === 0;
    },
    /** For a `FormField`. */
    input: (field: keyof Fields, statusText?: string) => ({
      value: form[field],
      returnKeyType: 'done' as const,
      onChangeText: (text: string) => change(field, text),
      onBlur: () => judge(field, form[field] ?? ''),
      ...(wrong.includes(field) && { status: 'error' as const, statusText }),
    }),
  };
}
