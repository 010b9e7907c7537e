import { useState } from 'react';
import { PartnerType } from '#/wire/src/editions';
import type { GalleryRequest } from './gallery-request';

/** In a browser the address opens the gallery: `/?kit`, `/?kit&edition=pravel&rtl&large&section=Buttons`. */
export function useGalleryRequest(): GalleryRequest | undefined {
  const [request] = useState(readRequest);
  return request;
}

function readRequest(): GalleryRequest | undefined {
  const query = new URLSearchParams(window.location.search);
  if (!query.has('kit')) return undefined;
  // What a reader gets who sets the browser to the largest letters.
  if (query.has('large')) document.documentElement.style.fontSize = '32px';
  return {
    edition: Object.values(PartnerType).find((edition) => edition === query.get('edition')),
    isRtl: query.has('rtl'),
    section: query.get('section') ?? undefined,
  };
}
