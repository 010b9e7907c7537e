import type { InputProps } from '#/zelkui/src/text-input/text-input';

/** A phone's field grows by itself. Its return key sends a single line, and begins a new one in a longer text. */
export function useComposer({ multiline }: InputProps, send: () => void): InputProps {
  return multiline ? {} : { returnKeyType: 'send', submitBehavior: 'submit', onSubmitEditing: send };
}
