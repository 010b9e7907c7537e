import type { GeoLabel } from '#/utils/src/locale/geo-label';
import type { Geo } from '#/wire/src/users';

export const IL_LOCATION: Geo = {
  region: 'HA',
  city: 'Haifa',
  country: 'IL',
  lat: 32.830360412597656,
  lon: 34.97433853149414,
};

export const US_LOCATION: Geo = {
  region: 'ID',
  city: 'Boise',
  country: 'US',
  lat: 43.6007847,
  lon: -116.3039377,
};

export const ID_LOCATION: Geo = { region: 'JK', city: 'Jakarta', country: 'ID', lat: -6.21462, lon: 106.84513 };

export const BR_LOCATION: Geo = {
  region: 'RJ',
  city: 'Rio de Janeiro',
  country: 'BR',
  lat: -22.90278,
  lon: -43.2075,
};

export const MX_LOCATION: Geo = {
  region: 'CMX',
  city: 'Mexico City',
  country: 'MX',
  lat: 19.432608,
  lon: -99.133209,
};

export const HN_LOCATION: Geo = {
  region: 'FM',
  city: 'Tegucigalpa',
  country: 'HN',
  lat: 14.072275,
  lon: -87.192139,
};

export const GT_LOCATION: Geo = {
  region: 'GU',
  city: 'Guatemala City',
  country: 'GT',
  lat: 14.634915,
  lon: -90.506882,
};

/** Where a tester can place the phone. */
export const SUPPORTED_LOCATIONS: Record<GeoLabel, Geo> = {
  IL: IL_LOCATION,
  US: US_LOCATION,
  ID: ID_LOCATION,
  BR: BR_LOCATION,
  MX: MX_LOCATION,
  HN: HN_LOCATION,
  GT: GT_LOCATION,
};

/** In the order of the picker. */
export const GEO_LABELS: GeoLabel[] = ['IL', 'US', 'ID', 'BR', 'MX', 'HN', 'GT'];
