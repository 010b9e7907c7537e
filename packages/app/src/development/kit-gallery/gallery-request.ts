import type { PartnerType } from '#/wire/src/editions';

/** What the gallery shows when it opens. */
export interface GalleryRequest {
  edition?: PartnerType;
  isRtl?: boolean;
  /** Title of the section; the first one without it. */
  section?: string;
}
