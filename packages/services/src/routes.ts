/*
 * Holds the names by which the app's screens are reached, on two levels, and works out the root
 * stack of each name on the first level. The first table lists the root routes, and the tables
 * after it list the screens that live inside one of them. The lookup at the end is built once,
 * while the module loads, from the first table less the wizards listed in `containers`. A name
 * added to the first table therefore gets a stack without further work, while the inner tables
 * take no part. Inner names may recur, as 'selfie_take' does, so such a name does not tell its
 * wizard by itself.
 */
import { lowerCaseValues } from './lower-case-values';

/** The app's screens by the name they are registered, opened and reported under. Spellings are final: analytics knows them. */
export const Routes = {
  MeSection: 'me_section',
  Account: 'account',
  Settings: 'settings',
  ManageProfiles: 'manage_profiles',
  Homepage: 'homepage',
  MainScreenTabsMenu: 'main_screen_tabs_menu',
  HomeTab: 'home_tab',
  ChatsTab: 'chats_tab',
  ProfileTab: 'profile_tab',
  CarePlanTab: 'care_plan_tab',
  HomepageCont: 'homepage_cont',
  UpdateZelk: 'update_zelk',
  Loader: 'loader',
  Syncer: 'syncher',
  SearchDialogs: 'SearchDialogs',
  AppChat: 'app_chat',
  WelcomeChat: 'welcome_chat',
  PreHealthChat: 'pre_health_chat',
  MemberOnboardingChat: 'member_onboarding_chat',
  PickerScreen: 'picker_screen',
  GroupEditor: 'group_editor',
  WebviewCard: 'webview_card',
  WebviewModal: 'webview_modal',
  PttPtv: 'ptt_ptv',
  DoctorProfile: 'doctor_profile',
  PLM: 'PLM',
  AlphabetizedList: 'alphabetized_list',
  FullScreenImage: 'full_screen_image',
  DebugInformation: 'debug_information',
  RemoteConfigInformation: 'remote_config_information',
  GeoConfig: 'geo_config',
  Welcome: 'welcome',
  AskAQuestionChat: 'ask_a_question_chat',
  UrgentCareChat: 'urgent_care_chat',
  NonDisclaimerTransition: 'nonDisclaimerTransition',
  PopupDrawer: 'popup_drawer',
  ButtonList: 'button_list',
  PopupModal: 'popup_modal',
  GenericPopup: 'generic_popup',
  IntakeProfilePicker: 'intake_profile_picker',
  GenericModal: 'generic_modal',
  SmallPopupModal: 'small_popup_modal',
  IRR: 'irr',
  CovidResult: 'covid_result',
  Offer: 'offer',
  Checkout: 'checkout',
  Subscription: 'subscription',
  SignupLoginWizard: 'signup_login_wizard',
  PlexaDisclaimer: 'plexa_disclaimer',
  QuestionDisclaimer: 'question_disclaimer',
  QuestionConsent: 'question_consent',
  PlexaUploadSelfieWizard: 'plexa_upload_selfie_wizard',
  PlexaPhotoIDWizard: 'plexa_photo_id_wizard',
  PlexaAcuteReviewWizard: 'plexa_acute_review_wizard',
  AccountWizard: 'account_wizard',
  AccountWizardScanId: 'account_wizard_scan_id',
  PreshareAccountWizard: 'preshare_account_wizard',
  MedicalHistoryWizard: 'medical_history_wizard',
  UploadImageWizard: 'uplaod_image_wizard',
  UploadImageFromGalleryWizard: 'upload_image_gallery_wizard',
  AccountPedsWizard: 'account_peds_wizard',
  PellorLogin: 'trv_login',
  PellorTOS: 'trv_tos',
  ZelkMdPromoTos: 'zelkmd_promo_tos',
  AssessmentResult: 'assessment_result',
  SupportMenu: 'support_menu',
  SupportMenuInChat: 'support_menu_in_chat',
  CommonCare: 'common_care',
  GetPrescriptionScreen: 'get_prescription_screen',
  SuccessScreen: 'success_screen',
  IntroScreen: 'Intro_screen',
  PcWelcomeScreen: 'pc_welcome_screen',
  PcWelcomeScreenV2: 'pc_welcome_screen_v2',
  ChatTriageScreen: 'chat_triage_screen',
  PcWaitingRoom: 'pc_waiting_room',
  PhoneValidation: 'phone_validation',
  Members: 'members',
  MembershipAndPayments: 'membership_and_payments',
  LandingPage: 'landing_page',
  RenewPrescriptionLandingPage: 'renew_prescription_landing_page',
  PrescriptionInfo: 'prescription_info',
  PrescriptionCheckout: 'prescription_checkout',
  AddressEditor: 'address_editor',
  AddressPicker: 'address_picker',
  TreatmentPreferencesScreen: 'treatment_preferences_screen',
  TreatmentPlanNavigation: 'treatment_plan_navigation',
  SelectMedicationScreen: 'select_medication_screen',
  TreatmentCheckout: 'treatment_checkout',
  AcceptTreatmentPlanScreen: 'accept_treatment_plan_screen',
  TreatmentPlanStatusScreen: 'treatment_plan_status_screen',
  TakeAssessmentScreen: 'take_assessment_screen',
  LabDetails: 'lab_details',
  LabOverview: 'lab_overview',
  LabTestPlan: 'lab_test_plan',
  IpcOfferScreen: 'ipc_offer_screen',
  IpcTreatmentScreen: 'ipc_treatment_screen',
  PushNotifications: 'push_notifications',
  AssessmentRejectedScreen: 'assessment_rejected_screen',
  TreatmentWelcomeScreen: 'treatment_welcome_screen',
  TreatmentSelectScreen: 'treatment_select_screen',
  UrgentCareWelcomeScreen: 'urgent-care-welcome-screen',
  ArchivedDoctorNotes: 'archived_doctor_notes',
  ArchivedLabs: 'archived_labs',
  ArchivedTasks: 'archived_tasks',
  ArchivedPrescription: 'archived_prescription',
  CarePlanItemInfoScreen: 'care_plan_item_info_screen',
  PharmacyPicker: 'pharmacy_picker',
  PharmacyPrescribeDetails: 'pharmacy_prescribe_details',
  ScheduleAppointment: 'schedule_appointment',
  ScheduledAppointmentOnWeb: 'scheduled_appointment_on_web',
  ScheduleAppointmentV2: 'schedule_appointment_v2',
  AppointmentInfo: 'appointment_info',
  PrimaryCareTriage: 'primary_care_triage',
  UnifiedLogin: 'unified_login',
  Questionnaire: 'questionnaire',
  BhResults: 'bh_results',
  PharmacyInfo: 'pharmacy_info',
  PharmacySearch: 'pharmacy_search',
  PaymentMethods: 'payment_methods',
  InsuranceData: 'insurance_data',
  InsurancePhoto: 'insurance_photo',
  Payment: 'payment',
  AddCardScreen: 'add_card_screen',
  PaymentUnderWay: 'payment_under_way',
  PaymentsPaywall: 'payments_paywall',
  PaymentsCheckout: 'payments_checkout',
  PaymentsCart: 'payments_cart',
  ChatUploadImageCapture: 'chat_photo_capture',
  ChatUploadImagePreview: 'chat_photo_review',
  ChatUploadImageFromGallery: 'chat_photo_gallery',
  DocumentScan: 'document_scan',
  ShippingAddress: 'shipping_address',
  HealthProfile: 'health_profile',
  BottomModal: 'bottom_modal',
  GetPatientDetailsWeb: 'patient_details_web',
  BottomSheet: 'bottom_sheet',
  BloodPressure: 'blood_pressure',
  CareTeamModal: 'care_team_modal',
  Empty: 'empty',
  AllLabTests: 'all_Lab_tests',
  GenericSearch: 'generic_search',
  MultiselectModal: 'multiselect_modal',
  DosageModal: 'dosage_modal',
  SingleSelectModal: 'single_select_modal',
  MedicalHistoryDemo: 'medical_history_demo',
  ExclusionExplanation: 'exclusion_explanation',
  PreVisitPrep: 'pre_visit_prep',
  InsuranceStatus: 'insurance_status',
  SSOLogout: 'sso_logout',
  MedicalHistorySyncPrep: 'medical_history_sync_prep',
  AddProfileSheet: 'add_profile_sheet',
  KnowledgeAgentChat: 'knowledge_agent_chat',
  KnowledgeAgentPopup: 'knowledge_agent_popup',
} as const;

/**
 * The union of the values, such as 'me_section', not of keys such as 'MeSection'. Without `as
 * const` on the table it would widen to `string`, and a misspelt screen would compile. A value
 * cannot be worked out from its key: `UploadImageWizard` is 'uplaod_image_wizard' and
 * `PellorLogin` is 'trv_login', so take names from the table instead of typing them. Most inner
 * screens are not part of this type: 'phone_prompt' is not, while 'home_tab' is, because the first
 * table lists it as well.
 */
export type Route = (typeof Routes)[keyof typeof Routes];

// The screens of each nested navigator. A request for one of them opens the navigator's own route with that screen inside.

/** Inside `MainScreenTabsMenu`. */
export const MainScreenTabsMenuRoutes = {
  HOME_TAB: 'home_tab',
  CHATS_TAB: 'chats_tab',
  PROFILE_TAB: 'profile_tab',
  CARE_PLAN_TAB: 'care_plan_tab',
} as const;

/** Inside `SignupLoginWizard`. */
export const SignupLoginRoutes = {
  PHONE_PROMPT: 'phone_prompt',
  CODE_PROMPT: 'code_prompt',
  EMAIL_PROMPT: 'email_input',
  EMAIL_CONFIRMATION: 'email_confirmation',
  EMAIL_PASSWORD: 'email_password',
  RESET_PASSWORD: 'reset_password',
} as const;

/** Inside `PreshareAccountWizard`. */
export const PreshareAccountRoutes = {
  FIRST_SCREEN: 'first_screen',
  EMAIL: 'email',
  PHONE: 'phone',
  CODE: 'code',
  PHOTO_ID_OCR: 'photo_id_ocr',
  PHOTO_ID_TAKE: 'photo_id_take',
  PHOTO_ID_REVIEW: 'photo_id_review',
  DETAILS: 'details',
  ADDRESS: 'address',
  CHILD_NAME: 'child_name',
  SELFIE_INSTRUCTIONS: 'selfie_instructions',
  SELFIE_TAKE: 'selfie_take',
  SELFIE_REVIEW: 'selfie_review',
} as const;

/** Inside `MedicalHistoryWizard`. */
export const MedicalHistoryRoutes = lowerCaseValues([
  'INTRO',
  'MAIN_MEDICATIONS',
  'MAIN_CHRONIC_CONDITIONS',
  'MAIN_SURGERIES',
  'MAIN_ALLERGIES',
  'MAIN_FAMILY_HISTORY',
  'SEARCH_MEDICATION',
  'SEARCH_CHRONIC_CONDITIONS',
  'SEARCH_SURGERIES',
  'SEARCH_ALLERGIES',
  'SEARCH_FAMILY_HISTORY',
  'EDIT_MEDICATION',
  'EDIT_CHRONIC_CONDITIONS',
  'EDIT_SURGERIES',
  'EDIT_ALLERGIES',
  'EDIT_FAMILY_HISTORY',
  'GENERAL_ETHNICITY',
  'GENERAL_HEIGHT_WEIGHT',
  'GENERAL_RISK_FACTOR',
  'GENERAL_CASE_NOTE',
]);

/** Inside `AccountWizardScanId`. */
export const AccountWizardScanIdRoutes = {
  PLEXA_ACCOUNT_CHILD_NAME: 'childlegalname',
  PLEXA_ACCOUNT_EMAIL: 'useremail',
  PLEXA_EMERGENCY_CONTACT: 'emergency-contact',
  PLEXA_ACCOUNT_PHONE: 'userphone',
  PLEXA_ACCOUNT_PHONE_CODE: 'userphonecode',
  PLEXA_ACCOUNT_PHOTO_TRUNVEL_SCAN_ID: 'id_photo_instructions_scanid',
  PLEXA_ACCOUNT_DETAILS: 'userdetails',
  PLEXA_PHOTO_ID_TAKE: 'idphototake',
  PLEXA_PHOTO_ID_REVIEW: 'idphotoreview',
  PLEXA_SELFIE_INSTRUCTIONS: 'selfie_instructions',
  PLEXA_SELFIE_TAKE: 'selfie_take',
  PLEXA_SELFIE_REVIEW: 'selfie_review',
  PLEXA_ACCOUNT_ADDRESS: 'useraddress',
} as const;

/**
 * Inside `AccountWizard`. Its photo and emergency-contact steps are missing on purpose: the photo-ID wizard has them
 * too, and a request from outside means that one.
 */
export const AccountWizardRoutes = {
  PLEXA_ACCOUNT_NAME: 'userlegalname',
  PLEXA_ACCOUNT_EMAIL: 'useremail',
  PLEXA_ACCOUNT_PHONE: 'userphone',
  PLEXA_ACCOUNT_PHONE_CODE: 'userphonecode',
  PLEXA_ACCOUNT_PHOTO_TRUNVEL: 'idphotoinstructions',
  PLEXA_ACCOUNT_ADDRESS: 'useraddress',
} as const;

/** Inside `PlexaAcuteReviewWizard`. */
export const PlexaAcuteReviewRoutes = {
  ME_REVIEW: 'me-review',
  GROUP_EDITOR: 'group-editor',
} as const;

/** Inside `PlexaPhotoIDWizard`. */
export const PlexaPhotoIDWizardRoutes = {
  PLEXA_PHOTO_ID_TAKE: 'idphototake',
  PLEXA_PHOTO_ID_REVIEW: 'idphotoreview',
  PLEXA_EMERGENCY_CONTACT: 'emergency-contact',
} as const;

/** Inside `PlexaUploadSelfieWizard`. */
export const PlexaUploadSelfieWizardRoutes = {
  PLEXA_SELFIE_INSTRUCTIONS: 'selfie_instructions',
  PLEXA_SELFIE_TAKE: 'selfie_take',
  PLEXA_SELFIE_REVIEW: 'selfie_review',
} as const;

/** Inside `PreVisitPrep`, which moves between them with a navigator of its own. */
export const PRE_VISIT_PREP_ROUTES = lowerCaseValues(
  [
    'ADDITIONAL_DETAILS',
    'EMAIL_VERIFICATION',
    'EMERGENCY_CONTACT',
    'INSTRUCTIONS',
    'INSURANCE_ADD_PHOTO',
    'INSURANCE_ENTER_INFORMATION',
    'INSURANCE_FLOW',
    'INSURANCE_REVIEW_INFORMATION',
    'INSURANCE_STATUS',
    'PATIENT_DETAILS',
    'PERSONA_FAILURE',
    'PERSONA_POLLING',
    'PHARMACY_SELCTOR',
    'PHOTO_ID_AGE_ERROR',
    'PHOTO_ID_AGE_WARNING',
    'PHOTO_ID_UPLOAD',
    'SELFIE_INSTRUCTIONS',
    'SELFIE_REVIEW',
    'SELFIE_TAKE',
  ],
  'pre_visit_prep_',
);

/** Inside `MedicalHistorySyncPrep`, which moves between them with a navigator of its own. */
export const MEDICAL_HISTORY_SYNC_PREP_ROUTES = lowerCaseValues(
  ['EPIC_LOOKUP', 'GOVERNMENT_ID', 'PERSONA_POLLING'],
  'medical_history_sync_prep_',
);

/**
 * The default stack: a root route gets it unless `containers` names the route or the lookup
 * overrides it. 'app_chat', for example, passes the filter and becomes the pair 'app_chat',
 * 'app_stack'. `PreVisitPrep` and `MedicalHistorySyncPrep` get it too, although they move between
 * their steps with navigators of their own, because `containers` does not list them.
 */
export const APP_STACK_NAME = 'app_stack';
/**
 * Given to one route, 'main_screen_tabs_menu'. That route passes the filter as well and is first
 * paired with 'app_stack'; the entry written after the spread then replaces the pair, since the
 * later of two equal keys in an object literal wins. With the entry above the spread, 'app_stack'
 * would win and the route test that expects 'tabs_menu_stack' would fail.
 */
export const TABS_MENU_STACK_NAME = 'tabs_menu_stack';
/**
 * A member of the union that the lookup below gives to no route: its entries hold one of the other
 * two names. Code that branches on a `RootStackName` still has to allow for it, because the type
 * lets it through.
 */
export const SDK_STACK = 'sdk_stack';

/**
 * Made from the constants, so that a stack's name is written in one place. The lookup adds
 * `undefined` to it, which stands for two cases: a wizard listed in `containers`, and a string
 * that is no root route, such as 'home_tab_of_another_app'. The result does not tell the two
 * apart, and a caller has to deal with `undefined` before using it as a stack's name.
 */
export type RootStackName = typeof APP_STACK_NAME | typeof TABS_MENU_STACK_NAME | typeof SDK_STACK;

/**
 * Routes that the lookup leaves out: 'medical_history_wizard' is dropped by the filter, gets no
 * pair and so reads as `undefined`. Only this list counts, not the spelling: `AccountPedsWizard`
 * is absent and belongs to 'app_stack'. A new wizard with its own navigator has to be added here,
 * or it will get 'app_stack' as well. The `Route[]` annotation lets `includes` be asked about any
 * root route, which a list typed by its own ten literals would refuse. The list must stand above
 * the lookup, which reads it while the module loads; its order is of no account.
 */
const containers: Route[] = [
  Routes.SignupLoginWizard,
  Routes.PreshareAccountWizard,
  Routes.MedicalHistoryWizard,
  Routes.UploadImageWizard,
  Routes.UploadImageFromGalleryWizard,
  Routes.AccountWizardScanId,
  Routes.AccountWizard,
  Routes.PlexaAcuteReviewWizard,
  Routes.PlexaPhotoIDWizard,
  Routes.PlexaUploadSelfieWizard,
];

/** The stack that a root route belongs to; the wizards with a navigator of their own belong to none. */
export const STACK_ROUTE_TO_STACK_NAME: Readonly<Record<string, RootStackName | undefined>> = {
  ...Object.fromEntries(
    Object.values(Routes)
      .filter((route) => !containers.includes(route))
      .map((route) => [route, APP_STACK_NAME]),
  ),
  [Routes.MainScreenTabsMenu]: TABS_MENU_STACK_NAME,
};
