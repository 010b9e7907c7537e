import { BACKEND } from './backend-address';
import type { ContentRecord } from './content-entry';
import { pictures } from './pictures';

/** One asset a picture. */
export const assets: ContentRecord[] = Object.entries(pictures).map(([name, { width, height, svg }]) => ({
  sys: { id: name, type: 'Asset' },
  fields: {
    title: { 'en-US': name },
    file: {
      'en-US': {
        url: `${BACKEND}/content/pictures/${name}.svg`,
        fileName: `${name}.svg`,
        contentType: 'image/svg+xml',
        details: { size: svg.length, image: { width, height } },
      },
    },
  },
}));
