export const TreatmentScreens = {
  MEDICATION_INTRO: 'medication_intro',
  MEDICATION_SELECT: 'medication_select',
  QUANTITY_SELECT: 'quantity_select',
  SHIPPING_SELECT: 'shipping_select',
  SUMMARY: 'summary',
} as const;
export type TreatmentScreen = (typeof TreatmentScreens)[keyof typeof TreatmentScreens];

export const screenCounts = Object.keys(TreatmentScreens).length;

/** From 0 to 1. No step fills the bar: the order still follows. */
export const screenCompletions: Record<TreatmentScreen, number> = {
  medication_intro: 0,
  medication_select: 1 / (screenCounts + 1),
  quantity_select: 2 / (screenCounts + 1),
  shipping_select: 3 / (screenCounts + 1),
  summary: 4 / (screenCounts + 1),
};

// How each step is left for the next one

export const IntroExitCodes = {
  ACCEPT_MEDICATION: 'intro_accept_medication',
  SELECT_ANOTHER_MEDICATION: 'intro_select_another_medication',
} as const;

export const MedicationSelectExitCodes = {
  CONTINUE_WITH_MEDICATION: 'medication_select_continue_with_medication',
} as const;

export const QuantitySelectExitCodes = { QUANTITY_SELECTED: 'quantity_select_quantity_selected' } as const;

export const ShippingSelectExitCodes = { SHIPPING_SELECTED: 'shipping_select_shipping_selected' } as const;

export const SummaryExitCodes = { CONTINUE: 'summary_continue' } as const;

const { MEDICATION_INTRO, MEDICATION_SELECT, QUANTITY_SELECT, SHIPPING_SELECT, SUMMARY } = TreatmentScreens;

/** Nothing follows the last step but the order. */
export const exits = {
  [IntroExitCodes.ACCEPT_MEDICATION]: { from: MEDICATION_INTRO, to: QUANTITY_SELECT },
  [IntroExitCodes.SELECT_ANOTHER_MEDICATION]: { from: MEDICATION_INTRO, to: MEDICATION_SELECT },
  [MedicationSelectExitCodes.CONTINUE_WITH_MEDICATION]: { from: MEDICATION_SELECT, to: QUANTITY_SELECT },
  [QuantitySelectExitCodes.QUANTITY_SELECTED]: { from: QUANTITY_SELECT, to: SHIPPING_SELECT },
  [ShippingSelectExitCodes.SHIPPING_SELECTED]: { from: SHIPPING_SELECT, to: SUMMARY },
  [SummaryExitCodes.CONTINUE]: { from: SUMMARY, to: undefined },
} as const;
export type ExitCode = keyof typeof exits;
