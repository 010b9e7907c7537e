import { spawn } from 'node:child_process';

interface Step {
  name: string;
  command: string;
  args: string[];
  /** Runs no test: `npm run check` takes these alone. */
  isQuick?: boolean;
}

/** From the quickest to the slowest. A failed step is shown whole, and the others still run. */
const STEPS: Step[] = [
  { name: 'types', command: 'tsc', args: [], isQuick: true },
  { name: 'lint', command: 'biome', args: ['check', '--error-on-warnings'], isQuick: true },
  { name: 'forgotten promises, and fields read of anything', command: 'oxlint', args: ['--type-aware'], isQuick: true },
  { name: 'layers', command: 'tsx', args: ['tools/layers/check.ts'], isQuick: true },
  { name: 'nothing unused', command: 'knip', args: [] },
  { name: 'unit and screen tests', command: 'jest', args: [] },
  { name: 'journeys in a browser', command: 'tsx', args: ['e2e/run.ts'] },
  { name: 'npm start', command: 'tsx', args: ['e2e/start-command.ts'] },
];

void test();

async function test(): Promise<void> {
  const total = { passed: 0, failed: 0 };
  let isSound = true;
  const isQuick = process.argv.includes('--quick');
  for (const step of STEPS.filter((step) => step.isQuick || !isQuick)) {
    const start = Date.now();
    const { code, output } = await run(step);
    const seconds = ((Date.now() - start) / 1000).toFixed(1);
    const counts = countTests(output);
    total.passed += counts.passed;
    total.failed += counts.failed;
    isSound &&= code === 0;
    if (code !== 0) console.log(output);
    const tests = counts.passed + counts.failed > 0 ? `, ${counts.passed} passed, ${counts.failed} failed` : '';
    console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${step.name} (${seconds} s${tests})`);
  }
  if (!isQuick) console.log(`\n${total.passed} passed, ${total.failed} failed`);
  process.exitCode = isSound ? 0 : 1;
}

function run({ name, command, args }: Step): Promise<{ code: number; output: string }> {
  return new Promise((resolve) => {
    const child = spawn(`node_modules/.bin/${command}`, args, { stdio: ['ignore', 'pipe', 'pipe'] });
    const output: Buffer[] = [];
    const hear = (data: Buffer) => {
      output.push(data);
      showProgress(name, Buffer.concat(output).toString());
    };
    child.stdout.on('data', hear);
    child.stderr.on('data', hear);
    child.on('error', (error) => resolve({ code: 1, output: error.message }));
    child.on('exit', (code) => {
      showProgress();
      resolve({ code: code ?? 1, output: Buffer.concat(output).toString() });
    });
  });
}

/** The tests take many minutes: where somebody watches, a line counts the files and journeys that have ended. */
function showProgress(name?: string, output = ''): void {
  if (!process.stdout.isTTY) return;
  const ended = output.match(/^(ok|PASS|FAIL) /gm)?.length;
  process.stdout.write(`\r\x1b[K${name && ended ? `     ${name}: ${ended} so far` : ''}`);
}

/** Jest's line "Tests: 1 failed, 20 passed, 21 total", or the journeys' "journeys: 3 passed, 0 failed". */
function countTests(output: string): { passed: number; failed: number } {
  const line = output.match(/^(Tests|journeys):.*$/m)?.[0] ?? '';
  const count = (kind: string) => Number(line.match(new RegExp(`(\\d+) ${kind}`))?.[1] ?? 0);
  return { passed: count('passed'), failed: count('failed') };
}
