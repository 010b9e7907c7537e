/*
 * Joins the routers of all pages into one, under the prefix that pagesService names. Several
 * routers share a prefix, and they get their turn in the order of registration.
 */
import { Hono } from 'hono';
import { emailLinkPages } from './account-ui/email-link-pages';
import { loginPages } from './account-ui/login-pages';
import { logoutPage } from './account-ui/logout-page';
import { newPasswordPages } from './account-ui/new-password-pages';
import { signUpPages } from './account-ui/sign-up-pages';
import { assessmentPages } from './assessment-pages';
import { healthPlanPages } from './health-plan-pages';
import { helpPages } from './help-pages';
import { labPages } from './lab-pages';
import { legalPages } from './legal-pages';
import { medicationPages } from './medication-pages';
import { membershipPages } from './membership-pages';
import { otherPages } from './other-pages';
import { portalPages } from './portal-pages';
import { testSitePages } from './test-site-pages';

/**
 * The exported object refers to this same router, so the routes added further down belong to it as
 * well.
 */
const routes = new Hono();

/** Web pages that the app embeds or opens. */
export const pagesService = { path: '/pages', routes };

routes.route('/account-ui', loginPages);
routes.route('/account-ui', logoutPage);
routes.route('/account-ui', signUpPages);
routes.route('/account-ui', emailLinkPages);
routes.route('/account-ui', newPasswordPages);
routes.route('/partner-login', healthPlanPages);
routes.route('/test-sites', testSitePages);
routes.route('/web-flow', assessmentPages);
routes.route('/site', medicationPages);
// Passes on names that it doesn't know, so that the last router can still answer them.
routes.route('/site', legalPages);
routes.route('/help', helpPages);
routes.route('/labs', labPages);
routes.route('/membership', membershipPages);
routes.route('/orvane', portalPages);
routes.route('/', otherPages);
