import { readdirSync, readFileSync } from 'node:fs';
import { findForbiddenImports } from './find-forbidden-imports';

const findings = ['packages', 'local-backend', 'configuration']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .filter((file) => /\.[cm]?[jt]sx?$/.test(file))
  .flatMap((file) => findForbiddenImports(file.replaceAll('\\', '/'), readFileSync(file, 'utf8')));

if (findings.length) {
  console.error(findings.join('\n'));
  console.error('\nImports point down: fetch what stands higher from the container. See tools/layers/layers.ts.');
  process.exitCode = 1;
}
