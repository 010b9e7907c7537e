import { execFileSync } from 'node:child_process';
import { transformSync } from '@babel/core';

const SYSTEM = { darwin: 'osx-bin', win32: 'win64-bin' }[String(process.platform)] ?? 'linux64-bin';
const COMPILER = `node_modules/hermes-compiler/hermesc/${SYSTEM}/hermesc`;
const CODE = `
function* headers(hasToken, read) { return hasToken ? { token: yield read() } : {}; }
print(headers);`;

/** Whether the phones' compiler returns the object that stood there before the function stopped, and not the one it kept. */
function losesValue(code: string): boolean {
  const compiled = execFileSync(COMPILER, ['-O', '-dump-ir', '-'], { input: code, encoding: 'utf8' });
  const [, result = ''] = compiled.match(/PhiInst \(:\w+\) (.*)/) ?? [];
  const kept = [...compiled.matchAll(/StoreFrameInst %\d+: \w+, (%\d+): object/g)];
  return kept.some(([, value]) => result.split(/[:,] ?/).includes(String(value)));
}

test('on phones an object behind a condition keeps the values that it waited for', () => {
  const written = transformSync(CODE, {
    babelrc: false,
    configFile: false,
    plugins: ['./tools/bundler/keep-awaited-values'],
    caller: Object.assign({ name: 'metro' }, { engine: 'hermes' }),
  });
  expect(losesValue(written?.code ?? '')).toBe(false);
});

test('the compiler still needs that: once this fails, "keep-awaited-values" may go', () => {
  expect(losesValue(CODE)).toBe(true);
});
