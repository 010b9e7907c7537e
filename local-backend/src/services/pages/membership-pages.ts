/*
 * Shows a form that asks for an email or phone number, and turns off the renewal of the membership
 * found by it. The same form comes back with a message when nothing is found.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { findMembership, setRenewal } from '../../payments/subscriptions';
import { wallets } from '../../payments/wallets';
import { accountByContact } from '../../people/accounts';
import { readContact } from '../../people/typed-contact';
import { page } from './page';

/** Where a member asks for the end of their membership, as the login by which the company knows them. */
export const membershipPages = new Hono();

membershipPages.get('/cancel', (context) => context.html(cancelPage()));

membershipPages.post('/cancel', async (context) => {
  // The field may be missing or a file; String makes text of either, so that readContact gets a
  // string.
  const { contact } = await context.req.parseBody();
  const account = accountByContact(readContact(String(contact)));
  const membership = account && findMembership(wallets.get(account.user._id));
  // An unknown contact and an account without a membership get the same answer.
  if (!membership) return context.html(cancelPage('We know no membership under this address or number.'));
  setRenewal(account.user._id, membership, false);
  return context.html(
    page('Renewal cancelled', html`<h1>The renewal is cancelled</h1><p>You can close this page.</p>`, {
      showsBrand: false,
    }),
  );
});

/**
 * Serves the first visit and the failed post. The form's relative action leads back to the address
 * where both routes listen.
 */
function cancelPage(problem = '') {
  return page(
    'Cancel the renewal',
    html`<h1>Cancel the renewal</h1>
      <p>Your membership stays until the end of the time that you have paid for.</p>
      <form method="post" action="cancel">
        <div>
          <label for="contact">Email or phone number of your login</label>
          <input id="contact" name="contact" required /><small role="alert">${problem}</small>
        </div>
        <button>Cancel the renewal</button>
      </form>`,
    { showsBrand: false },
  );
}
