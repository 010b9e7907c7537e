import { resolve } from 'node:path';

const SYSTEM = { darwin: 'osx-bin', win32: 'win64-bin' }[String(process.platform)] ?? 'linux64-bin';

/** The phones' compiler. With `-O -dump-ir` it lists the instructions that it makes. */
export const COMPILER = resolve('node_modules/hermes-compiler/hermesc', SYSTEM, 'hermesc');

/**
 * Values that a function takes although they aren't there on every way that leads to it. The phones' compiler sometimes
 * makes such code, which runs and is wrong. The lines are the function's instructions as the compiler lists them.
 */
export function findLostValues(lines: string[]): string[] {
  const ways = new Map<string, string[]>();
  const makers = new Map<string, string>();
  const taken: Array<{ value: string; block: string }> = [];
  let block = '';
  for (const line of lines) {
    const [, made, instruction, operands = ''] =
      /^ +(?:(%\d+) = )?(\w+)(.*)/.exec(line.replace(/"(?:[^"\\]|\\.)*"/g, '""')) ?? [];
    if (!instruction) {
      block = line.slice(0, line.indexOf(':'));
      ways.set(block, []);
    } else if (instruction === 'PhiInst') {
      // Each of its values comes from the end of another block.
      for (const [, value = '', from = ''] of operands.matchAll(/(%\d+): [^,]+, (%BB\d+)/g)) {
        taken.push({ value, block: from });
      }
    } else {
      for (const [value] of operands.matchAll(/%\d+(?=:)/g)) taken.push({ value, block });
      ways.get(block)?.push(...(operands.match(/%BB\d+/g) ?? []));
    }
    if (made) makers.set(made, block);
  }
  const reached = new Map<string, Set<string>>();
  const isLost = ({ value, block }: { value: string; block: string }) => {
    const maker = makers.get(value) ?? '';
    if (!reached.has(maker)) reached.set(maker, reachWithout(maker, ways));
    return reached.get(maker)?.has(block);
  };
  return taken.filter(isLost).map(({ value, block }) => `${value} in ${block}`);
}

/** The blocks to which a way leads from the first one that doesn't pass the block given. */
function reachWithout(left: string, ways: Map<string, string[]>): Set<string> {
  const reached = new Set<string>();
  const open = [...ways.keys()].slice(0, 1);
  for (let block = open.pop(); block; block = open.pop()) {
    if (block === left || reached.has(block)) continue;
    reached.add(block);
    open.push(...(ways.get(block) ?? []));
  }
  return reached;
}
