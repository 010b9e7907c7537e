import { readdirSync, readFileSync } from 'node:fs';
import { areas } from './in-spanish';

const SOURCES = 'local-backend/src';
const PLACEHOLDER = /\{\{\w+\}\}/;

/** Stands between the texts of a source file, and between the parts that one is put together from. */
const BETWEEN = /['"`{}$<>:\d\n]|\\n|&nbsp;/;
const MARK = /^(- |#+ )/;

const pieces = new Set(
  readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !/\.test\.|^spanish/.test(file))
    .flatMap((file) => readFileSync(`${SOURCES}/${file}`, 'utf8').split(BETWEEN))
    .flatMap((piece) => [piece, piece.replace(MARK, '').trim()]),
);

/** Whole pieces come to this, one after the other. */
function isMadeOfPieces(text: string): boolean {
  const ends = new Set([0]);
  for (const from of ends) {
    for (let to = from + 1; to <= text.length; to += 1) if (pieces.has(text.slice(from, to))) ends.add(to);
  }
  return ends.has(text.length);
}

function isSaid(text: string): boolean {
  const parts = text.split(PLACEHOLDER);
  if (parts.every((part) => part.split(BETWEEN).every(isMadeOfPieces))) return true;
  // The placeholder stands for a part of a text that is written out.
  return parts.length > 1 && [...pieces].some((piece) => parts.every((part) => piece.includes(part)));
}

test('no text is kept in Spanish that nobody says any more', () => {
  // A clinician is called by her last name alone.
  const texts = areas.flatMap((words) => Object.keys(words)).filter((text) => !text.startsWith('Dr. '));
  expect(texts.filter((text) => !isSaid(text))).toEqual([]);
});
