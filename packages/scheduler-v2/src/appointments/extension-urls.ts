/*
 * Builds, once at import, the full address of each visit extension, for code that matches the url
 * of an entry itself instead of going through findExtensions. The configuration must therefore
 * hold its base address before this module is first imported. A later change of that setting does
 * not reach these constants, while extensionUrl reads it anew on every call.
 */
import { configuration } from '#/utils/src/configuration/configuration';
import { VisitExtension } from '#/wire/src/visits';
import { extensionUrl } from './extensions';

// The addresses of the extensions, whole, for callers that read a record themselves.

export const EXTENSION_BASE_URL = configuration.get('ZELK_EXTENSION_BASE_URL');
/**
 * With a base of "b" and a path of "p", extensionUrl gives "b/p".
 */
export const VISIT_REASON_URL = extensionUrl(VisitExtension.VISIT_REASON);
export const PRACTITIONER_LANGUAGE_URL = extensionUrl(VisitExtension.PRACTITIONER_LANGUAGE);
export const PATIENT_PRACTITIONER_RELATIONSHIP = extensionUrl(VisitExtension.PATIENT_PRACTITIONER_RELATIONSHIP);
export const NATIVE_VIDEO_SUPPORTED_URL = extensionUrl(VisitExtension.NATIVE_VIDEO_SUPPORTED);
export const TRANSLATION_LANGUAGE_URL = extensionUrl(VisitExtension.TRANSLATION_LANGUAGE);
export const TRANSLATION_LANGUAGE_NAME_URL = extensionUrl(VisitExtension.TRANSLATION_LANGUAGE_NAME);
export const SF_CASE_ID_URL = extensionUrl(VisitExtension.SF_CASE_ID);
export const MEDICAL_CASE_ID_URL = extensionUrl(VisitExtension.MEDICAL_CASE_ID);
export const MEDICAL_CHAT_INTENT = extensionUrl(VisitExtension.MEDICAL_CHAT_INTENT);
export const MEDICAL_CHAT_INTENT_ID = extensionUrl(VisitExtension.MEDICAL_CHAT_INTENT_ID);
export const WORK_TYPE_ID_URL = extensionUrl(VisitExtension.WORK_TYPE_ID);
export const VISIT_SUMMARY_URL = extensionUrl(VisitExtension.VISIT_SUMMARY);
export const CASE_STATUS_URL = extensionUrl(VisitExtension.CASE_STATUS);
