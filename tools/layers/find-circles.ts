/** Each circle once, as the packages from its first one back to it. A package maps to those that it imports. */
export function findCircles(imports: Map<string, Set<string>>): string[][] {
  const circles: string[][] = [];
  const done = new Set<string>();
  const follow = (name: string, way: string[]) => {
    if (way.includes(name)) circles.push([...way.slice(way.indexOf(name)), name]);
    if (done.has(name) || way.includes(name)) return;
    for (const imported of imports.get(name) ?? []) follow(imported, [...way, name]);
    done.add(name);
  };
  for (const name of imports.keys()) follow(name, []);
  return circles;
}
