import type { IconName } from '#/theme/src/icons/shared-icons';
import { ofEdition } from '#/utils/src/editions/of-edition';
import type { PartnerType } from '#/wire/src/editions';
import { Color, type ColorName } from '../color';

/** How an edition looks beyond its theme: which of the theme's colours stands where, and what is drawn. */
interface EditionLook {
  /** Of screens that stop the work with the app. */
  hasLightNotices: boolean;
  /** The bar above web pages is white, has the brand's colour, or is as the page's screen asks. */
  webBar: 'white' | 'brand' | 'as-asked';
  /** How far an interview has come; the kit's own white when absent. */
  progress: ColorName | undefined;
  /** The clinician who joins a chat. */
  clinician: { text: ColorName; ground: ColorName };
  /** White cards stand on it. */
  carePlanGround: ColorName;
  /** Above each list of visits. */
  visitsBar: ColorName;
  noVisitsPicture: IconName;
  /** Days and slots for a visit. */
  slots: { chosenDay: ColorName; otherDay: ColorName; hasBlackCircles: boolean };
  /** Behind the home tab's mark, where the mark is white. */
  markGround: ColorName | undefined;
  hasHomeDrawing: boolean;
  hasClinicTabIcons: boolean;
  legalLinks: ColorName;
  /** Names of the body's parts, unless chosen. */
  bodyParts: ColorName;
  /** In lists of chats, where others have the title below. */
  isTitleFirst: boolean;
  /** Nearly as wide as their place, with slight corners. */
  hasWideButtons: boolean;
}

export const editionLooks: Record<PartnerType, EditionLook> = {
  zelk: {
    hasLightNotices: false,
    webBar: 'as-asked',
    progress: undefined,
    clinician: { text: Color.ChatZelkText, ground: Color.ChatZelkBubble },
    carePlanGround: Color.RadioBackgroundColor,
    visitsBar: Color.GeneralSubdued,
    noVisitsPicture: 'pcChatZidiruIcon',
    slots: { chosenDay: Color.BrandPrimary, otherDay: Color.Gray80, hasBlackCircles: false },
    markGround: undefined,
    hasHomeDrawing: true,
    hasClinicTabIcons: false,
    legalLinks: Color.TextSecondary,
    bodyParts: Color.TextGeneral,
    isTitleFirst: false,
    hasWideButtons: false,
  },
  pravel: {
    hasLightNotices: false,
    webBar: 'as-asked',
    progress: Color.ChatZelkText,
    clinician: { text: Color.ChatZelkText, ground: Color.ChatZelkBubble },
    carePlanGround: Color.BackgroundIrr,
    visitsBar: Color.GeneralSubdued,
    noVisitsPicture: 'pcChatZidiruIcon',
    slots: { chosenDay: Color.BrandPrimary, otherDay: Color.Gray80, hasBlackCircles: false },
    markGround: undefined,
    hasHomeDrawing: true,
    hasClinicTabIcons: false,
    legalLinks: Color.TextSecondary,
    bodyParts: Color.Neutral_20,
    isTitleFirst: false,
    hasWideButtons: false,
  },
  orvane_cresh: {
    hasLightNotices: true,
    webBar: 'brand',
    progress: Color.TextGeneral,
    clinician: { text: Color.TextGeneral, ground: Color.SurfaceDim },
    carePlanGround: Color.BackgroundIrr,
    visitsBar: Color.GeneralTabActive,
    noVisitsPicture: 'quvanEmptyStateIcon',
    slots: { chosenDay: Color.BrandSecondary, otherDay: Color.Outline01, hasBlackCircles: true },
    markGround: Color.BrandPrimary,
    hasHomeDrawing: true,
    hasClinicTabIcons: true,
    legalLinks: Color.TextSecondary,
    bodyParts: Color.TextGeneral,
    isTitleFirst: true,
    hasWideButtons: true,
  },
  wendril: {
    hasLightNotices: true,
    webBar: 'white',
    progress: Color.BrandPrimary,
    clinician: { text: Color.ChatZelkText, ground: Color.ChatZelkBubble },
    carePlanGround: Color.SurfaceDim,
    visitsBar: Color.GeneralSubdued,
    noVisitsPicture: 'pcChatZidiruIcon',
    slots: { chosenDay: Color.BrandPrimary, otherDay: Color.Gray80, hasBlackCircles: false },
    markGround: undefined,
    hasHomeDrawing: false,
    hasClinicTabIcons: false,
    legalLinks: Color.Gray40,
    bodyParts: Color.TextGeneral,
    isTitleFirst: false,
    hasWideButtons: false,
  },
};

export const getEditionLook = (): EditionLook => ofEdition(editionLooks);
