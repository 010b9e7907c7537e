import { Hono } from 'hono';
import { refuse } from '../../core/refuse';
import { testCards } from '../../payments/cards';
import { vouchers } from '../../payments/codes';
import { priceById } from '../../payments/prices';
import { startMembership } from '../../payments/subscriptions';
import { wallets } from '../../payments/wallets';
import { accountById } from '../../people/accounts';

const routes = new Hono();

/** What a user has paid, and what there is to try. */
export const paymentControl = { path: '/control/payments', routes };

routes.get('/test-cards', (context) => context.json(testCards));

routes.get('/codes', (context) => context.json(vouchers));

/** Every attempt to take money, the oldest first. */
routes.get('/:userId/ledger', (context) => context.json(walletOf(context.req.param('userId')).ledger));

/** {"paysForVisits": true} */
routes.put('/:userId', async (context) => {
  const { paysForVisits } = await context.req.json<{ paysForVisits: boolean }>();
  walletOf(context.req.param('userId')).paysForVisits = paysForVisits;
  return context.body(null, 204);
});

/** Makes the user a member who has just paid, without an entry in the ledger. */
routes.post('/:userId/membership', (context) => {
  const userId = context.req.param('userId');
  walletOf(userId);
  startMembership(userId, priceById('price-membership'));
  return context.body(null, 204);
});

function walletOf(userId: string) {
  return wallets.get(accountById(userId)?.user._id ?? refuse(404, 'no_such_person'));
}
