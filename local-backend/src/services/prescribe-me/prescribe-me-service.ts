import { Hono } from 'hono';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { pharmaciesNear } from '../../maps/schema/pharmacy-queries';
import { pharmacies, type Store } from '../../maps/stores';
import { requireSelf, type SignedIn, signedIn } from '../../people/signed-in';
import { ownPharmacies } from '../../prescribing/own-pharmacies';
import { sendToPharmacy } from '../../prescribing/send-to-pharmacy';

const routes = new Hono<SignedIn>();

routes.use(signedIn());

routes.get('/api/v1/pharmacy/search', (context) => {
  const { zip, state } = context.req.query();
  return context.json({ Items: pharmaciesNear(zip, state).map((store) => toPharmacy(store)) });
});

routes.get('/api/v1/patient/:userId/pharmacy', (context) => {
  requireSelf(context.var.account, context.req.param('userId'));
  const own = ownPharmacies.get(context.var.account.user._id);
  return context.json({ Items: own.map((store, index) => toPharmacy(store, index === 0)) });
});

routes.put('/api/v1/patient/:userId/pharmacy', async (context) => {
  const { account } = context.var;
  requireSelf(account, context.req.param('userId'));
  const { pharmacyId, isDefault = false } = await readBody<{ pharmacyId: number; isDefault: boolean }>(context);
  const chosen = pharmacies.find(({ id }) => id === pharmacyId) ?? refuse(404, 'pharmacy_not_found');
  const others = ownPharmacies.get(account.user._id).filter((store) => store !== chosen);
  ownPharmacies.set(account.user._id, isDefault ? [chosen, ...others] : [...others, chosen]);
  if (isDefault) sendToPharmacy(account.user._id, chosen);
  return context.json({});
});

/** Where prescriptions are sent. */
export const prescribeMeService = { path: '/prescribe-me', routes: new Hono().route('/', routes) };

function toPharmacy(store: Store, isDefault = false): Pharmacy {
  return {
    PharmacyId: store.id,
    StoreName: store.name,
    Address1: store.line1,
    Address2: store.line2,
    City: store.city,
    State: store.state,
    ZipCode: store.zipCode,
    PrimaryPhone: store.phone.replace(/^\+1(\d{3})(\d{3})(\d{4})$/, '($1) $2-$3'),
    IsDefault: isDefault,
    Latitude: store.latitude,
    Longitude: store.longitude,
  };
}
