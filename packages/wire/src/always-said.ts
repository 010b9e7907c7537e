/**
 * Optional fields that a service leaves out only where there is nothing to say. Any other optional field may be missing
 * at any time, and the app then does without it.
 */
export const ALWAYS_SAID: ReadonlySet<string> = new Set(
  [
    // accounts
    'birthdate completed employmentStatus expirationDate intent newEpicPatient onboarding selfieCheckPassed',
    'street1 street2 subdivision',
    // care-plan
    'authoredOn dateWritten fileUrl followup_date futureSubmitDate health_review_date labs',
    'medicalProblemFollowupDate medicalProblemFollowUpDate medicationPrescriptions pharmacyAddress',
    'procedureRequests related_tasks resultRef specialtyProviderAddress specialtyProviderName',
    'specialtyProviderPhone zelk5cPharmacyName',
    // chat
    'action_id action_text actions active_doctors alert appointment assessments_card_ctas banner buttonTextString',
    'care_plan care_plan_status cart change chat_list_item chat_source chat_type check_in check_types contentful',
    'context context_tags current_doctor current_stage current_visit disclaimer footer_input footer_title',
    'free_text_available init_pubnub intake_intents is_actionable is_alpha is_carousel is_live_visit',
    'is_location_dependent is_sensitive is_severe isQuestionnaire last_message_id last_readable_message metadata',
    'next_messages priority prob products promo_data promo_sticker_data provider_type question_info',
    'questionnaire_id questionnaire_id_v2 refill_status require_payment response scheduled_appointment sender_id',
    'sf_case_id shared_to_doctor show_footer show_zelk5c_footer showPromoButton showPromoText source sticker_data subTitle',
    'subTitleString subtype subType surveys title_action title_text titleString treatment_plans_button',
    'triage_buttons triage_menu undo uri user_general_question value_handler variables visit visit_subtype',
    'zelk5c_payload',
    // home
    'isSupportingPeds narrow_banner new_message primary_care_case shouldChooseChiefComplaint',
    // medical-history
    'allergies category codes condition family_histories medication_statements observations procedures',
    // messages
    'animation_source answers areas buttonLabel buttonTitle call_id caption card_icon card_image card_title',
    'cardName cards chat_id chief_complaint chiefCaseId codeKey collapsed condition_content contentData',
    'continueButton coordinatesContent deeplink descriptionKey do_not_create_new_chat done enum expanded extraInfo',
    'feature footerButtonLabel guidedPrompt hasSkipButton header_image iconsOptions imageSource infoText',
    'intentCategory intro_type irr_disclaimer irr_title is_unified isAdultBirthDate isChildBirthDate',
    'isEmployeeOnly isInfoDisclaimer isV2 keyboardType labels lastButton long_description main_option mainAction',
    'maxLength messageType multiline none noSymptoms onCancelText openListTitle patientState',
    'popupTitle prompt',
    'prompt_field_name question_display_type questionnaire_type qx_status representation required_fields resolved',
    'resolved_options resolvedFooterSecondaryButton returnPrompt risk_group risk_group_color screenList',
    'sdkSecondaryButton searchBarHint secondary_button secondaryAction secondaryButton secondaryButtonAction',
    'secondaryButtonLabel secondaryButtonTitle sectionMedicalBody sectionMedicalHeader sectionPersonalizedBody',
    'sectionPersonalizedHeader sectionsData sectionSummaryBody sectionSummaryHeader sectionWelcomeBody',
    'sectionWelcomeHeader selection_mode sfJobId short_description sideEffect sides signedUrl skip skipButtonText',
    'skipped submit_title submitTitle svgSpec symptom symptom_name texts titleKey triage_intent urgentCareButton',
    'urgentCareCtaButton urgentCareCtaButtonTitle validation value_false valueHandler visitReasons whiteList',
    'whiteListEmployees',
    // payments
    'activeEmployerPlan addPaymentMethodWithoutInsurance authorizedAndActualText bottomCartText cartSubtitle',
    'cartSubtitleDisclaimer cartTitle checkoutFootNote checkoutSummaryText checkoutTitle configuration contentKey',
    'costInfoPaymentWithoutInsurance defaultPaymentMethod descriptionItems discountPercent eligibilityPrice',
    'estimatedAmountWithoutPayment footNote insuranceCardBackURL insuranceCardFrontURL insuranceStatus',
    'insuranceWithoutPayment intervalText memberId minTimeSubscriptionText notInsuranceText originalPrice',
    'participating payer payerName prePayIntervalCount prePayPrice prePayPriceCents pricePerIntervalText',
    'promoText strikeThroughPrice symbolText termsLinkText termsLongText totalSubtitle trialPeriodDays',
    // pharmacies
    'IsDefault Items Latitude Longitude',
    // prescriptions
    'offer_item prescriptions product skip_payments',
    // profile
    'add_button_title add_family_item alcohol always_show_add_button bodyPosition bodySite collapsible',
    'concept_free_text confirm_button_title confirm_button_title_empty defaultValue drugs editPosition',
    'expand_button_title family frame isSingleChoice meds_prescribable_ingredient_maps min parentFactor',
    'parentSymbol placeholder remove_button_title remove_dialog_keep remove_dialog_remove remove_dialog_text',
    'remove_dialog_title search_add_query_option_title search_family set_value_cta strength_denominator',
    'strength_denominator_unit strength_numerator_unit symbol tobacco variant',
    // ptt
    'associatedWith brand_names components concerningSymptomBody concerningSymptoms concerningSymptomTitle days',
    'detailed_description detailedDescription expectedResult expectedResultTitle fields headerDescription',
    'headerDescriptionSubtitle headerSubTitle headerText highVal hours howToTreatCondition howToTreatTitle',
    'imaging imagingTitle indicesNormal introText labsTitle lifetime lowVal medicationsTitle medsBody medsNoDat',
    'medsNoMeds medsNoPercents months mySymptoms mySymptomsTitle noMeds percentages position potentialSymptomBody',
    'potentialSymptoms potentialSymptomTitle prescription proceduresTitle pttNotAvailable range',
    'readLessButtonText readMoreButtonText recoveryHeader recoveryTitle severeHeaderText severeIntroText',
    'specializations specializationsDisplay specializationsTitle symptomHeader symptomText tests testsHeader',
    'tldrNone tldrTitle treatmentHeaderTitle units unlikelyWith warnings weeks whatNextTitle years',
    // questionnaires
    'bullets claim cta disable_back display_type info layout none_option pre_messages previous_answer redirectUrl',
    'show_if_answer_in step_index',
    // search
    'bh_chat_id extra location primary_care_chat_id',
    // treatments
    'action_required allow_cancel allow_resume coupon estimated_shipping_date mail_order order_preview',
    'payment_info payment_method reason recommended shipping_address shipping_status',
    'subscription_cancel_at_period_end subscription_current_period_end subscription_status',
    // users
    'ac_id chat_sound end exp family_mode_activated funnel_data geo guardian_type has_photo_id has_selfie',
    'identityData languageCode lat login_email login_password login_phone loginEmail loginPhone lon notifications',
    'opt_in_sms_notification patient_email patient_firstname patient_lastname patient_PersonMailingCity',
    'patient_PersonMailingPostalCode patient_PersonMailingStateCode patient_PersonMailingStreet patient_phone',
    'pellorSync period preferred_pharmacy region seconds sound start token unit_system unverified_login_email',
    'unverified_login_phone',
    // video
    'credential participant signal username',
    // visits
    'billingCity billingPostalCode billingState billingStreet contained ctm emergencyName emergencyPhone',
    'emergencyRelationship entry hieOptOut pcp pcpName personBirthdate personMailingCity personMailingPostalCode',
    'personMailingState personMailingStreet preVisitCheckStatus slots totalWaitTimeLowerBound',
    'totalWaitTimeUpperBound zelk5CphotoIdGoogleDataAcId zelk5CPreferredPharmacy zelk5cSelfieId',
  ].flatMap((names) => names.split(' ')),
);
