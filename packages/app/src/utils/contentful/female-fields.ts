const texts = { value: 'femaleValue' };

/** By content type: the fields whose text may differ for women, and the field that holds it then. */
export const femaleFields: Record<string, Record<string, string> | undefined> = {
  appStrings: texts,
  pedsAppStrings: texts,
  longAppStrings: texts,
  pedsLongAppStrings: texts,
  attribute: { prompt: 'promptFemale' },
  pedsAttribute: { prompt: 'promptFemale', guidedPrompt: 'guidedPromptFemale' },
  symptom: { prompt: 'prompt_female', return_prompt: 'return_prompt_female', laymen: 'laymen_female' },
  pedsSymptom: {
    prompt: 'prompt_female',
    guidedPrompt: 'guidedPromptFemale',
    return_prompt: 'return_prompt_female',
    laymen: 'laymen_female',
  },
  pedsSymptomAnswer: {
    optionDisplayValue: 'femaleOptionDisplayValue',
    answerDisplayValue: 'femaleAnswerDisplayValue',
  },
  symptomAttributeOverride: { prompt: 'promptFemale' },
  pedsSymptomAttributeOverride: { prompt: 'promptFemale', guidedPrompt: 'guidedPromptFemale' },
  tests: { detailed_description: 'female_detailed_description' },
  pedsTests: { detailed_description: 'female_detailed_description' },
  locationSide: { svg: 'svgFemale' },
  pedsLocationSide: { svg: 'svgFemale' },
  productOffer: { title: 'titleFemale', subtitle: 'subtitleFemale', ctaText: 'ctaTextFemale' },
  productOfferItem: {
    title: 'titleFemale',
    promoText: 'promoTextFemale',
    selectedCtaText: 'selectedCtaTextFemale',
    checkoutCtaText: 'checkoutCtaTextFemale',
    checkoutTitle: 'checkoutTitleFemale',
    descriptionItems: 'descriptionItemsFemale',
  },
};
