import type { Position } from './distance';

/** A pharmacy or a laboratory. */
export interface Store extends Position {
  id: number;
  name: string;
  line1: string;
  line2?: string;
  city: string;
  state: string;
  zipCode: string;
  phone: string;
}

export const pharmacies: Store[] = [
  store(101, 'Harbor Pharmacy', ['1 Seaport Blvd', 'Boston', 'MA', '02110'], [42.3538, -71.0462], 'Suite 4'),
  store(102, 'Beacon Hill Drugs', ['155 Charles St', 'Boston', 'MA', '02114'], [42.3608, -71.0707]),
  store(103, 'Maple Avenue Pharmacy', ['60 Maple Ave', 'Cambridge', 'MA', '02139'], [42.3668, -71.1031]),
  store(104, 'Foster Street Pharmacy', ['2 Foster St', 'Worcester', 'MA', '01608'], [42.2632, -71.8]),
  store(105, 'Mission Pharmacy', ['870 Mission St', 'San Francisco', 'CA', '94103'], [37.7836, -122.4068]),
  store(106, 'Congress Pharmacy', ['410 Congress Ave', 'Austin', 'TX', '78701'], [30.2664, -97.7426]),
  store(107, 'Broadway Pharmacy', ['1600 Broadway', 'New York', 'NY', '10019'], [40.7606, -73.9845]),
];

export const laboratories: Store[] = [
  store(201, 'Harbor Labs Boston', ['40 Court St', 'Boston', 'MA', '02108'], [42.359, -71.0592]),
  store(202, 'Harbor Labs Cambridge', ['75 Prospect St', 'Cambridge', 'MA', '02139'], [42.3677, -71.1006]),
  store(203, 'Harbor Labs Worcester', ['9 Main St', 'Worcester', 'MA', '01608'], [42.2706, -71.801]),
  store(204, 'Harbor Labs San Francisco', ['77 Fourth St', 'San Francisco', 'CA', '94103'], [37.7849, -122.4045]),
  store(205, 'Harbor Labs Austin', ['120 Sixth St', 'Austin', 'TX', '78701'], [30.2677, -97.7425]),
  store(206, 'Harbor Labs New York', ['200 Forty-Fifth St', 'New York', 'NY', '10036'], [40.7587, -73.9873]),
];

function store(
  id: number,
  name: string,
  [line1, city, state, zipCode]: [string, string, string, string],
  [latitude, longitude]: [number, number],
  line2?: string,
): Store {
  return { id, name, line1, line2, city, state, zipCode, latitude, longitude, phone: `+1617555${`0${id}`}` };
}
