import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';

/** The three steps of each section. */
export const SECTION_ROUTES = {
  Medications: { main: ROUTES.MAIN_MEDICATIONS, search: ROUTES.SEARCH_MEDICATION, edit: ROUTES.EDIT_MEDICATION },
  'Chronic conditions': {
    main: ROUTES.MAIN_CHRONIC_CONDITIONS,
    search: ROUTES.SEARCH_CHRONIC_CONDITIONS,
    edit: ROUTES.EDIT_CHRONIC_CONDITIONS,
  },
  Allergies: { main: ROUTES.MAIN_ALLERGIES, search: ROUTES.SEARCH_ALLERGIES, edit: ROUTES.EDIT_ALLERGIES },
  Surgeries: { main: ROUTES.MAIN_SURGERIES, search: ROUTES.SEARCH_SURGERIES, edit: ROUTES.EDIT_SURGERIES },
  'Family history': {
    main: ROUTES.MAIN_FAMILY_HISTORY,
    search: ROUTES.SEARCH_FAMILY_HISTORY,
    edit: ROUTES.EDIT_FAMILY_HISTORY,
  },
} as const;
