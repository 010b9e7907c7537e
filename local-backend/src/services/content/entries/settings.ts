import { BACKEND } from '../backend-address';
import { entry } from '../content-entry';

const settings = {
  'corona.labs_menu.url.staging': `${BACKEND}/pages/test-sites`,
  'full.data.time.format': 'MMM DD, h:mm a',
  'membership.zelkmd.landingPageUrl': 'invalid.zelk.redurivore://?landing_page=membership',
  'webflow.map.url.local': `${BACKEND}/pages/web-flow/`,
  'webflow.map.code.bh_web': 'bh_web',
  'webflow.map.code.bh_refill': 'bh_refill',
  'webflow.map.code.ed': 'ed',
  'webflow.map.code.ed_reassessment': 'ed_reassessment',
  'webflow.map.code.bc': 'bc',
  'webflow.map.code.mock_assessment': 'mock_assessment',
  'webflow.subscription.url.local': `${BACKEND}/pages/web-flow/`,
  'webflow.subscription.path.ed_subscription': 'ed_subscription',
  'webflow.subscription.path.bc_subscription': 'bc_subscription',
};

/** Addresses and formats that the app reads from the content. */
export const settingEntries = Object.entries(settings).map(([code, textValue]) => entry('config', code, { textValue }));
