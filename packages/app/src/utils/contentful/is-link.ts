import { isRecord } from './localise';

export interface Link {
  sys: { type: 'Link'; linkType: 'Asset' | 'Entry'; id: string };
}

export function isLink(value: unknown, linkType: Link['sys']['linkType']): value is Link {
  return isRecord(value) && isRecord(value.sys) && value.sys.linkType === linkType && typeof value.sys.id === 'string';
}
