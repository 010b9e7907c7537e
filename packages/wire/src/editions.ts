/** The editions of the app. Content entries prefix their per-edition fields with these values. */
export const PartnerType = {
  Zelk: 'zelk',
  PRAVEL: 'pravel',
  ORVANE_CRESH: 'orvane_cresh',
  WENDRIL: 'wendril',
} as const;
export type PartnerType = (typeof PartnerType)[keyof typeof PartnerType];

/** As EDITION names it, and the addresses of web pages: "orvane-cresh". */
export type EditionName = PartnerType extends infer Type
  ? Type extends `${infer First}_${infer Rest}`
    ? `${First}-${Rest}`
    : Type
  : never;

/**
 * Whoever offers the app under a name of their own. Partners have in common what `isPartner` decides: the home tab of
 * sections, chats on a light ground, care plans for each member, and no memberships. All else differs from one to the
 * next, and stands in records that name every edition.
 */
export type Partner = Exclude<PartnerType, typeof PartnerType.Zelk>;

export function isPartner(edition: PartnerType | undefined): edition is Partner {
  return edition !== undefined && edition !== PartnerType.Zelk;
}
