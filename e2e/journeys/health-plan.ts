/*
 * Runs two ways through the health plan's login: one connects the plan to a person who is already
 * logged in, the other logs in from the welcome screen. Both get to the plan through isLedTo and
 * fill in its web page with logsInAtPlan, where the e-mail address decides the outcome. The
 * backend is told to fail or to be slow just before the login that should meet it.
 */
import assert from 'node:assert/strict';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';
import { webPage } from '../harness/web-page';

const HOME = 'button.tab.home';

/**
 * Ben connects his health plan. His token has had its time, he gives Ana's membership first, and then the service
 * fails once. From now on the app asks for a login at each start.
 */
export const healthPlanConnection: Journey = {
  name: 'health-plan-connection',
  async walk(person) {
    await person.isLoggedInAs('ben');
    await person.opensApp();
    await isLedTo(person, HOME, 'trv_tos');
    await person.sees('Your plan and your care');
    await person.picture('terms');
    // The button stays disabled until the terms are ticked, so this check has to come before the
    // tick.
    assert(await person.page.getByTestId('tos_approve_button').isDisabled());
    await person.presses(/I have read the terms/);
    await person.picture('agreed');
    // The token expires after the terms are on the screen and before they are approved, so
    // approval has to cope with an expired token.
    await person.backend.post('tokens/expire');
    await person.page.getByTestId('tos_approve_button').click();

    await webPage(person).getByText('Log in to your plan').waitFor();
    await person.picture('plan');
    await logsInAtPlan(person, 'ana@example.com');
    await person.sees('connected to another account');
    await person.picture('conflict');
    await person.presses(/^Try again$/);

    // The failure is planned for one request, so the same address fails now and succeeds at the
    // next try.
    await person.backend.plan({ path: '/identity/api/v1/pellor_associate', status: 503, times: 1 });
    await logsInAtPlan(person, 'ben@example.com');
    await person.sees('That did not work');
    await person.picture('failed');
    await person.presses(/^Try again$/);

    await logsInAtPlan(person, 'ben@example.com');
    await person.page.getByTestId('trv.tos').waitFor({ state: 'detached' });
    await person.page.getByTestId(HOME).waitFor();
    await person.picture('home');
    const associations = await person.backend.requests('/identity/api/v1/pellor_associate');
    // Three logins were sent: Ana's, the one that failed with 503 and the last one. Exactly one
    // association may have ended with 200; a second would mean that the plan was connected twice.
    assert.equal(associations.filter(({ status }) => status === 200).length, 1);

    await person.opensApp();
    await person.sees('New here?');
  },
};

/** Ben thinks better of it once, and then logs in with his membership. */
export const healthPlanLogin: Journey = {
  name: 'health-plan-login',
  async walk(person) {
    const opensPlan = () => isLedTo(person, 'welcome.login', 'trv_login', { mode: 'login' });
    await person.opensApp();
    await opensPlan();
    await webPage(person).getByRole('link', { name: 'Not now' }).click();
    await person.page.getByTestId('trv.login').waitFor({ state: 'detached' });

    await opensPlan();
    await logsInAtPlan(person, 'nobody@example.com');
    await webPage(person).getByText('The plan has no member').waitFor();
    await person.picture('unknown-member');
    // Planned after the unknown member's login, so that just Ben's is slowed and the busy sign
    // stays long enough for its picture.
    await person.backend.plan({ path: '/identity/api/v1/pellor_login', delay: 2500 });
    await logsInAtPlan(person, 'ben@example.com');
    await person.page.getByTestId('activity').waitFor();
    await person.pictureOf('activity', 'busy');
    await person.page.getByTestId(HOME).waitFor();
    await person.picture('home');
  },
};

async function logsInAtPlan(person: Person, email: string): Promise<void> {
  await webPage(person).getByLabel('Email').fill(email);
  await webPage(person).getByRole('button', { name: 'Continue' }).click();
}
