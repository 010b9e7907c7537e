import type { SvgWalk } from '../svg/svg-node';

/** "location.area.3101", and for an area's further shapes "location.area.3101_1" and so on. */
export function areaTestId(id: string, walk: SvgWalk): string {
  walk.markerCountForId ??= {};
  const count = walk.markerCountForId[id] ?? 0;
  walk.markerCountForId[id] = count + 1;
  return `location.area.${id}${count > 0 ? `_${count}` : ''}`;
}
