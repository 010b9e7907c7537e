import { random } from '#/platform/src/random';
import { sealField } from './field-cipher';

export function encrypt(text: string, id: string): string {
  return sealField(text, id, random.bytes(12));
}
