// Fetched together: they share most screens.
export { AccountWizard, AccountWizardScanId } from './account-wizard/account-wizards';
export { AcuteReviewWizard } from './me-review/me-review';
export { PhotoIdWizard, UploadSelfieWizard } from './photo-wizards/photo-wizards';
