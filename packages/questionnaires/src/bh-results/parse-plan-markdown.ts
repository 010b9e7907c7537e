/** A plan is a title, one run of lines that begin with "-", and a footer. */
export function parsePlanMarkdown(plan: string): { title: string; bullets: string[]; footer: string } {
  const lines = plan.split('\n');
  const title = takeWhile(lines, (line) => !isBullet(line));
  const bullets = takeWhile(lines, isBullet);
  return {
    title: title.map((line) => `${line}\n`).join(''),
    bullets: bullets.map((line) => line.slice(1)),
    footer: lines.join('\n'),
  };
}

const isBullet = (line: string) => line.startsWith('-');

/** Takes the lines off the list. */
function takeWhile(lines: string[], belongs: (line: string) => boolean): string[] {
  const end = lines.findIndex((line) => !belongs(line));
  return lines.splice(0, end < 0 ? lines.length : end);
}
