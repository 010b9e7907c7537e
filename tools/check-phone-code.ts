import { spawn } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { COMPILER, findLostValues } from './lost-values';

void run(process.argv.slice(2));

/**
 * `tsx tools/check-phone-code.ts folder …`: whether the phones' compiler makes sound byte code of the phones' scripts in these
 * folders, which `expo export --no-bytecode` has written.
 */
async function run(folders: string[]): Promise<void> {
  const scripts = folders.flatMap((folder) =>
    ['android', 'ios'].flatMap((system) => {
      const scriptFolder = join(folder, '_expo/static/js', system);
      return readdirSync(scriptFolder).map((file) => join(scriptFolder, file));
    }),
  );
  if (!scripts.length) throw new Error('There is no script to check');
  for (const script of scripts) {
    const { count, faults } = await check(script);
    console.log(faults.length ? `FAIL ${script}\n${faults.join('\n')}` : `ok   ${script}, ${count} functions`);
    if (faults.length || !count) process.exitCode = 1;
  }
}

async function check(script: string): Promise<{ count: number; faults: string[] }> {
  const compiler = spawn(COMPILER, ['-O', '-w', '-dump-ir', script], { stdio: ['ignore', 'pipe', 'inherit'] });
  const ended = new Promise<number | null>((done) => compiler.once('close', done));
  const faults: string[] = [];
  let count = 0;
  let title = '';
  let lines: string[] = [];
  for await (const line of createInterface({ input: compiler.stdout })) {
    if (line === 'function_end') {
      const lost = findLostValues(lines);
      // The texts that the function uses lead to the place in the source.
      if (lost.length) faults.push(`${title}takes ${lost.join(', ')}, near ${textsOf(lines)}`);
      count += 1;
      lines = [];
    } else if (/^( |%BB)/.test(line)) lines.push(line);
    else if (line) title = line;
  }
  if (await ended) faults.push('The compiler failed');
  return { count, faults };
}

function textsOf(lines: string[]): string {
  const texts = lines.flatMap((line) => line.match(/"\w{4,}"/g) ?? []);
  return [...new Set(texts)].slice(0, 12).join(' ');
}
