import { execFileSync } from 'node:child_process';
import { transformSync } from '@babel/core';
import { COMPILER, findLostValues } from '../lost-values';

const CODE = `
function* headers(hasToken, read) { return hasToken ? { token: yield read() } : {}; }
print(headers);`;

/** Whether the phones' compiler returns the object that stood there before the function stopped, and not the one it kept. */
function losesValue(code: string): boolean {
  const compiled = execFileSync(COMPILER, ['-O', '-dump-ir', '-'], { input: code, encoding: 'utf8' });
  const functions = compiled
    .split('function_end')
    .map((text) => text.split('\n').filter((line) => /^( |%BB)/.test(line)));
  return functions.some((lines) => findLostValues(lines).length > 0);
}

const mend = () =>
  transformSync(CODE, {
    babelrc: false,
    configFile: false,
    plugins: ['./tools/bundler/keep-awaited-values'],
    caller: Object.assign({ name: 'metro' }, { engine: 'hermes' }),
  })?.code;

test('on phones an object behind a condition keeps the values that it waited for', () => {
  expect(losesValue(mend() ?? '')).toBe(false);
});

test('a file is mended alike, whatever the bundler has read before it', () => {
  expect(mend()).toBe(mend());
});

test('the compiler still needs that: once this fails, "keep-awaited-values" may go', () => {
  expect(losesValue(CODE)).toBe(true);
});
