import { toScript } from './complaint';
import { complaints } from './complaints';
import type { Script } from './script';
import { welcome } from './welcome';

const scripts = new Map([welcome, ...complaints.map(toScript)].map((script) => [script.name, script]));

export function scriptNamed(name: string | undefined): Script | undefined {
  return name ? scripts.get(name) : undefined;
}
