/** Traits of the user's analytics identity. */
export const IndentityTraits = {
  CLINICIAN_SOUND_ON: 'clinician_sound_on',
  PUSH_ENABLED: 'push_enabled',
} as const;
