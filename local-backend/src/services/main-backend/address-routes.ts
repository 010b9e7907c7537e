import { Hono } from 'hono';
import type { Address, PostalAddress } from '#/wire/src/users';
import { servedStates } from '../../catalogue/states';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';

export const addressRoutes = new Hono<SignedIn>();

addressRoutes.get('/states-whitelist', (context) => context.json(servedStates));

addressRoutes.get('/', (context) => context.json(context.var.account.addresses));

addressRoutes.post('/', async (context) => {
  const { address, is_default: isDefault = false } = await readBody<Address>(context);
  if (!isComplete(address)) return refuse(400, 'incomplete_address');
  const created = { id: newId('address'), address, is_default: isDefault, created_date: Date.now() };
  const { addresses } = context.var.account;
  addresses.push(created);
  if (isDefault) makeDefault(addresses, created);
  return context.json(created);
});

addressRoutes.put('/:id', async (context) => {
  const { addresses } = context.var.account;
  const kept = addresses.find(({ id }) => id === context.req.param('id')) ?? refuse(404, 'address_not_found');
  const { address = kept.address, is_default: isDefault = kept.is_default } = await readBody<Address>(context);
  if (!isComplete(address)) return refuse(400, 'incomplete_address');
  Object.assign(kept, { address, is_default: isDefault });
  if (isDefault) makeDefault(addresses, kept);
  return context.json(kept);
});

addressRoutes.delete('/:id', (context) => {
  const { account } = context.var;
  account.addresses = account.addresses.filter(({ id }) => id !== context.req.param('id'));
  return context.body(null, 204);
});

function isComplete(address: PostalAddress | undefined): address is PostalAddress {
  return !!(address?.line1 && address.city && address.state && address.postal_code);
}

function makeDefault(addresses: Address[], chosen: Address): void {
  for (const address of addresses) address.is_default = address === chosen;
}
