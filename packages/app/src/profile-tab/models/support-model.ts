/*
 * Hands the support, sharing, legal and logout actions to a view as ready handlers; the two
 * documents go through openDocument and differ only in the key.
 */
import { logOut } from '../../account/log-out';
import { openDocument } from '../../settings/open-document';
import { contactSupport } from '../../support/contact-support';
import { openFaq, shareApp } from '../profile-actions';

export class SupportModel {
  readonly onShareApp = shareApp;
  readonly onFrequentlyAskedQuestions = openFaq;
  readonly onContactSupport = contactSupport;
  readonly onLogOut = logOut;
  readonly onTOS = () => openDocument('welcomepage.terms.url');
  readonly onPrivacyPolicy = () => openDocument('welcomepage.privacy.url');
}
