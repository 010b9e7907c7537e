import type { PartnerType } from '#/wire/src/editions';
import { ofEdition } from './of-edition';

/** What an edition offers its members and asks of them. */
interface EditionRules {
  /** Where the records of children come from: parents write them, or the hospital or its portal has them. */
  childRecords: 'parents' | 'hospital' | 'portal';
  /** In years. */
  youngestChild: number;
  /** Teenagers' past visits and care plans are hidden, unless the flag service says otherwise. */
  hidesTeensRecords: boolean;
  /** At the start, on an iPhone. */
  asksForNotifications: boolean;
  asksForLocation: boolean;
  /** Whether members may share their records with other hospitals. */
  asksForRecordExchange: boolean;
  /** Of members whom the hospital doesn't know yet, with their insurance. */
  asksForEmployment: boolean;
  /** Members agree to pay what their insurance leaves: always, or where it may leave something. */
  costConsent: 'never' | 'always' | 'unless-covered';
  /** Those old enough for Medicare are told about it. */
  mentionsMedicare: boolean;
  /** Visits are also booked on the partner's website, unless the flag service says otherwise. */
  isBookedOnWebsite: boolean;
  /** As above; where it isn't so, members join their visits elsewhere. */
  hasVideoVisits: boolean;
  needsEmergencyContact: boolean;
  /** The partner does tests itself, leaves its name out of them, and explains those of one laboratory. */
  hasOwnLaboratory: boolean;
}

export const editionRules: Record<PartnerType, EditionRules> = {
  zelk: {
    childRecords: 'parents',
    youngestChild: 3,
    hidesTeensRecords: false,
    asksForNotifications: false,
    asksForLocation: false,
    asksForRecordExchange: false,
    asksForEmployment: false,
    costConsent: 'never',
    mentionsMedicare: false,
    isBookedOnWebsite: false,
    hasVideoVisits: false,
    needsEmergencyContact: false,
    hasOwnLaboratory: false,
  },
  pravel: {
    childRecords: 'hospital',
    youngestChild: 3,
    hidesTeensRecords: false,
    asksForNotifications: true,
    asksForLocation: true,
    asksForRecordExchange: false,
    asksForEmployment: false,
    costConsent: 'always',
    mentionsMedicare: true,
    isBookedOnWebsite: true,
    hasVideoVisits: true,
    needsEmergencyContact: false,
    hasOwnLaboratory: false,
  },
  orvane_cresh: {
    childRecords: 'portal',
    youngestChild: 3,
    hidesTeensRecords: true,
    asksForNotifications: false,
    asksForLocation: false,
    asksForRecordExchange: true,
    asksForEmployment: false,
    costConsent: 'never',
    mentionsMedicare: false,
    isBookedOnWebsite: false,
    hasVideoVisits: false,
    needsEmergencyContact: false,
    hasOwnLaboratory: false,
  },
  wendril: {
    childRecords: 'hospital',
    youngestChild: 0,
    hidesTeensRecords: false,
    asksForNotifications: false,
    asksForLocation: false,
    asksForRecordExchange: false,
    asksForEmployment: true,
    costConsent: 'unless-covered',
    mentionsMedicare: false,
    isBookedOnWebsite: false,
    hasVideoVisits: true,
    needsEmergencyContact: true,
    hasOwnLaboratory: true,
  },
};

export const getEditionRules = (): EditionRules => ofEdition(editionRules);
