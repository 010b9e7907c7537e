import { Hono } from 'hono';
import { places } from '../../maps/places';
import { signedIn } from '../../people/signed-in';

const routes = new Hono();

/** Labs near a place. */
export const googleServicesService = { path: '/google-services', routes };

routes.post('/graphql', signedIn(), (context) =>
  context.json({
    data: {
      providerLocationsNearby: places.map(({ line1, city, state, zipCode, latitude, longitude }) => ({
        active: true,
        name: `Harbor Labs ${city}`,
        address: {
          line1,
          line2: '',
          line3: '',
          name: `Harbor Labs ${city}`,
          city,
          state,
          zipCode,
          phoneNumber: '+16175550150',
          coordinates: { latitude, longitude },
        },
      })),
    },
  }),
);
