/**
 * Optional fields that a service leaves out only where there is nothing to say. Any other optional field may be missing
 * at any time, and the app then does without it.
 */
export const ALWAYS_SAID: ReadonlySet<string> = new Set(
  [
    // The account and its members
    'region lat lon geo unit_system chat_sound opt_in_sms_notification pellorSync family_mode_activated notifications sound',
    'login_email unverified_login_email login_phone unverified_login_phone login_password ac_id identityData loginPhone loginEmail',
    'languageCode guardian_type onboarding completed intent seconds reason period start end exp',
    'patient_firstname patient_lastname patient_phone patient_email patient_PersonMailingStreet patient_PersonMailingStateCode',
    'patient_PersonMailingPostalCode patient_PersonMailingCity has_photo_id has_selfie preferred_pharmacy',
    'personBirthdate personMailingStreet personMailingCity personMailingState personMailingPostalCode billingStreet billingCity',
    'billingState billingPostalCode hieOptOut emergencyName emergencyRelationship emergencyPhone preVisitCheckStatus',
    'zelk5CphotoIdGoogleDataAcId zelk5cSelfieId zelk5CPreferredPharmacy',
    'selfieCheckPassed birthdate expirationDate street1 street2 subdivision',
    'Items IsDefault token',
    // Payments
    'activeEmployerPlan defaultPaymentMethod prePayPrice prePayPriceCents prePayIntervalCount trialPeriodDays contentKey',
    'insuranceStatus eligibilityPrice insuranceWithoutPayment originalPrice cart payerName memberId payer configuration',
    'participating insuranceCardFrontURL insuranceCardBackURL discountPercent',
    // Care plans
    'labs related_tasks followup_date health_review_date dateWritten fileUrl authoredOn resultRef medicalProblemFollowupDate',
    'medicalProblemFollowUpDate medicationPrescriptions procedureRequests futureSubmitDate',
    // Chats
    'scheduled_appointment appointment last_message_id current_stage care_plan_status shared_to_doctor show_zelk5c_footer',
    'active_doctors is_live_visit treatment_plans_button current_visit last_readable_message chat_list_item current_doctor refill_status',
    'response next_messages visit actions init_pubnub free_text_available undo source sender_id priority subtype subType provider_type',
    'context variables question_info isQuestionnaire zelk5c_payload extra primary_care_chat_id bh_chat_id',
    'is_severe is_alpha is_location_dependent is_sensitive is_actionable prob alert context_tags change action_text action_id',
    'primary_care_case care_plan new_message banner narrow_banner',
    // Below a chat
    'footer_input footer_title title_text title_action triage_menu triage_buttons check_in value_handler uri surveys intake_intents',
    'require_payment products check_types visit_subtype chat_type disclaimer sf_case_id valueHandler',
    // What is asked, and how it can be answered
    'options none_option main_option selection_mode isSingleChoice representation sideEffect resolved prompt min validation',
    'whiteList whiteListEmployees isEmployeeOnly feature answers symptom concept_free_text enum sfJobId required_fields',
    'sectionsData allergies procedures family_histories observations medication_statements codes category condition',
    'previous_answer redirectUrl claim cta show_if_answer_in texts svgSpec sides areas mainAction secondaryAction coordinatesContent',
    'contentful cards card_title components pttNotAvailable signedUrl call_id chat_id questionnaire_id questionnaire_id_v2 deeplink',
    'messageType titleKey descriptionKey codeKey contentData animation_source',
    'placeholder searchBarHint hasSkipButton skipButtonText infoText keyboardType multiline maxLength isAdultBirthDate isChildBirthDate defaultValue',
    'intro_type sectionWelcomeHeader sectionWelcomeBody buttonTitle secondaryButtonTitle secondaryButtonAction urgentCareCtaButton',
    'pre_messages step_index bullets cta set_value_cta editPosition variant symbol parentFactor parentSymbol',
    'add_family_item search_family add_button_title always_show_add_button resolved_options',
    'returnPrompt collapsed expanded layout promo_data sticker_data promo_sticker_data assessments_card_ctas card_icon family',
    'sectionMedicalHeader sectionMedicalBody sectionPersonalizedHeader sectionPersonalizedBody sectionSummaryHeader sectionSummaryBody',
    'continueButton urgentCareButton urgentCareCtaButtonTitle secondary_button readMoreButtonText readLessButtonText',
    'symbolText pricePerIntervalText strikeThroughPrice intervalText descriptionItems promoText notInsuranceText termsLinkText termsLongText minTimeSubscriptionText checkoutSummaryText totalSubtitle checkoutTitle cartSubtitleDisclaimer estimatedAmountWithoutPayment costInfoPaymentWithoutInsurance footNote cartTitle cartSubtitle checkoutFootNote bottomCartText authorizedAndActualText addPaymentMethodWithoutInsurance',
    'openListTitle footerButtonLabel iconsOptions submit_title guidedPrompt screenList onCancelText',
    'funnel_data frame collapsible expand_button_title confirm_button_title confirm_button_title_empty pcpName risk_group risk_group_color condition_content card_image header_image newEpicPatient employmentStatus zelk5cPharmacyName pharmacyAddress specialtyProviderName specialtyProviderPhone specialtyProviderAddress isSupportingPeds shouldChooseChiefComplaint is_unified meds_prescribable_ingredient_maps chief_complaint strength_numerator_unit strength_denominator strength_denominator_unit',
    'disable_back location do_not_create_new_chat isInfoDisclaimer is_carousel showPromoText showPromoButton titleString subTitleString buttonTextString subTitle user_general_question metadata qx_status questionnaire_type symptom_name chiefCaseId display_type irr_title irr_disclaimer',
    'extraInfo caption cardName short_description long_description bodyPosition bodySite isV2',
    // Condition pages
    'specializations specializationsDisplay specializationsTitle symptomText tldrTitle whatNextTitle concerningSymptoms',
    'concerningSymptomTitle concerningSymptomBody mySymptoms symptomHeader mySymptomsTitle potentialSymptoms potentialSymptomTitle',
    'potentialSymptomBody labsTitle imagingTitle imaging proceduresTitle indicesNormal percentages warnings brand_names prescription',
    'treatmentHeaderTitle howToTreatTitle howToTreatCondition medicationsTitle noMeds medsNoDat medsNoMeds medsBody medsNoPercents',
    'recoveryHeader recoveryTitle range position hours days weeks months years lifetime headerText severeHeaderText introText',
    'severeIntroText tests testsHeader tldrNone headerSubTitle headerDescription headerDescriptionSubtitle',
    'detailedDescription fields detailed_description lowVal highVal units expectedResult expectedResultTitle associatedWith unlikelyWith',
    // Treatments and visits
    'action_required payment_info mail_order coupon recommended payment_method shipping_address estimated_shipping_date',
    'shipping_status order_preview info subscription_status subscription_cancel_at_period_end subscription_current_period_end',
    'allow_cancel allow_resume contained entry slots pcp ctm participant signal prescriptions product offer_item skip_payments',
    'totalWaitTimeLowerBound totalWaitTimeUpperBound username credential',
  ].flatMap((names) => names.split(' ')),
);
