import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { builtinModules } from 'node:module';
import { join, resolve } from 'node:path';
import { loadConfig, runBuild } from '@expo/metro/metro';
import { findEngine } from './engine';

/** What only Node, a browser or a server has. */
const NEEDS_MORE =
  /jest\.(mock|requireActual)|#\/testing|node:|local-backend|fake-indexeddb|\b(document|window|fetch|EventTarget|Buffer)\b/;
/** These ask for such things in a roundabout way, or for the number formats that phones have from their system. */
const LEFT_OUT =
  /(app-analytics|content-files|decrypt-ahead|get-bundle|interruption|describe-error|numbers)\.test\.ts$/;
const TOOLS = resolve('tools/phone-engine');
const FOLDER = resolve('node_modules/.cache/phone-engine');

void run();

/**
 * Runs the unit tests that need no server in the phones' own engine, compiled as phones get the app. With `--compile` it only
 * makes sure that the engine is there.
 */
async function run(): Promise<void> {
  const engine = findEngine();
  if (process.argv.includes('--compile')) return;
  const files = readdirSync('packages', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.test.ts') && !LEFT_OUT.test(file))
    .filter((file) => !NEEDS_MORE.test(readFileSync(join('packages', file), 'utf8')))
    .sort();
  mkdirSync(FOLDER, { recursive: true });
  const entry = join(FOLDER, 'entry.js');
  const bundle = join(FOLDER, 'bundle.js');
  const byteCode = join(FOLDER, 'bundle.hbc');
  const tests = files.map((file) => `'${file}': () => require('${resolve('packages', file)}'),`);
  writeFileSync(entry, `require('${TOOLS}/harness').start({\n${tests.join('\n')}\n}, load);\n`);
  await bundleForPhones(entry, bundle);
  writeFileSync(bundle, `function load() {\n${readFileSync(bundle, 'utf8')}\n}\nload();\n`);
  const compiler = resolve('node_modules/hermes-compiler/hermesc/linux64-bin/hermesc');
  execFileSync(compiler, ['-O', '-w', '-emit-binary', '-out', byteCode, bundle], { stdio: 'inherit' });
  const output = execFileSync(engine, ['-b', byteCode], { encoding: 'utf8', maxBuffer: 1e9 });
  console.log(output.trimEnd());
  if (!output.endsWith(' 0 failed\n')) process.exitCode = 1;
}

async function bundleForPhones(entry: string, out: string): Promise<void> {
  const config = await loadConfig({ config: resolve('metro.config.js') });
  const parts = { type: 'sourceFile', filePath: join(TOOLS, 'parts.js') } as const;
  const isMissing = (name: string) =>
    builtinModules.includes(name.replace('node:', '')) || /^jest-(message-)?util$/.test(name);
  await runBuild(
    {
      ...config,
      reporter: { update() {} },
      resolver: {
        ...config.resolver,
        resolveRequest(context, name, platform) {
          if (isMissing(name)) return parts;
          const path = name.replace(/^#\/platform\/src\/[^/]+$/, '$&/fake').replace(/^#/, resolve('packages'));
          const found = (config.resolver.resolveRequest ?? context.resolveRequest)(context, path, platform);
          const needsServer =
            'filePath' in found && /\/(local-backend|packages\/testing)\//.test(String(found.filePath));
          return needsServer ? parts : found;
        },
      },
      serializer: { ...config.serializer, getModulesRunBeforeMainModule: () => [], getPolyfills: () => [] },
    },
    {
      entry,
      out,
      platform: 'android',
      dev: false,
      minify: false,
      unstable_transformProfile: 'hermes-stable',
      customTransformOptions: { engine: 'hermes' },
    },
  );
}
