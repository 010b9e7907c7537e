import { PartnerType } from '#/wire/src/editions';
import type { GalleryRequest } from './gallery-request';

/** In a browser the address opens the gallery: `/?kit`, `/?kit&edition=pravel&rtl&large&section=Buttons`. */
export function useGalleryRequest(): GalleryRequest | undefined {
  const query = new URLSearchParams(window.location.search);
  if (!query.has('kit')) return undefined;
  return {
    edition: Object.values(PartnerType).find((edition) => edition === query.get('edition')),
    isRtl: query.has('rtl'),
    isLarge: query.has('large'),
    section: query.get('section') ?? undefined,
  };
}
