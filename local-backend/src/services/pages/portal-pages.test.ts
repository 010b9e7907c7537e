/*
 * Posts the portal's form to a whole backend and checks the status codes, then the members of the
 * account.
 */
import { createBackend } from '../../create-backend';
import { accountById } from '../../people/accounts';

const backend = createBackend();

async function register(entries: Record<string, string>): Promise<number> {
  // The entries come last, so they replace a default of the same name.
  const body = new URLSearchParams({ firstName: 'Zoe', lastName: 'Okafor', gender: 'female', ...entries });
  const { status } = await backend.request('http://localhost/pages/orvane/family', { method: 'POST', body });
  return status;
}

test('a parent registers a child once, and nobody a grown-up or for a stranger', async () => {
  // A birthday on January 1 has passed on any day of the year, so the child is 6.
  const child = { contact: 'ben@example.com', dob: `${new Date().getFullYear() - 6}-01-01` };
  expect([await register(child), await register(child)]).toEqual([200, 200]);
  expect([await register({ ...child, dob: '1990-01-01' }), await register({ ...child, contact: 'nobody' })]).toEqual([
    400, 400,
  ]);
  expect(accountById('ben')?.members.map(({ name }) => name)).toEqual(['Ben Okafor', 'Zoe Okafor']);
});
