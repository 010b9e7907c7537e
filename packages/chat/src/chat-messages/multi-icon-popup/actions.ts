/** How the choose button treats an empty choice. */
export const ButtonBehavior = {
  DisabledWhenNoSelection: 'disabledWhenNoSelection',
  AlternateText: 'alternateText',
} as const;
export type ButtonBehavior = (typeof ButtonBehavior)[keyof typeof ButtonBehavior];

/** What the choose button answers with, where it isn't the chosen pictures themselves. */
export const MainActions = { CHOOSE_ATTRIBUTE_VALUES: 'choose_attribute_values' } as const;

export const SecondaryActions = {
  OTHER_SYMPTOMS: 'other_symptoms',
  OTHER_INTENT_SYMPTOMS: 'other_intent_symptoms',
  OTHER_ATTRIBUTE_VALUES: 'other_attribute_values',
} as const;

export const NO_SYMPTOMS_ACTION = 'no_symptoms';
