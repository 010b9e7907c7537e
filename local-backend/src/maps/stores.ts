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
  // One in every other state, and in other large cities.
  store(108, 'San Juan Pharmacy', ['100 Main St', 'San Juan', 'PR', '00901'], [18.4655, -66.1057]),
  store(109, 'Providence Pharmacy', ['100 Main St', 'Providence', 'RI', '02903'], [41.824, -71.4128]),
  store(110, 'Manchester Pharmacy', ['100 Main St', 'Manchester', 'NH', '03101'], [42.9956, -71.4548]),
  store(111, 'Portland Pharmacy', ['100 Main St', 'Portland', 'ME', '04101'], [43.6591, -70.2568]),
  store(112, 'Burlington Pharmacy', ['100 Main St', 'Burlington', 'VT', '05401'], [44.4759, -73.2121]),
  store(113, 'Hartford Pharmacy', ['100 Main St', 'Hartford', 'CT', '06103'], [41.7658, -72.6734]),
  store(114, 'Newark Pharmacy', ['100 Main St', 'Newark', 'NJ', '07102'], [40.7357, -74.1724]),
  store(115, 'Buffalo Pharmacy', ['100 Main St', 'Buffalo', 'NY', '14202'], [42.8864, -78.8784]),
  store(116, 'Pittsburgh Pharmacy', ['100 Main St', 'Pittsburgh', 'PA', '15222'], [40.4406, -79.9959]),
  store(117, 'Philadelphia Pharmacy', ['100 Main St', 'Philadelphia', 'PA', '19102'], [39.9526, -75.1652]),
  store(118, 'Wilmington Pharmacy', ['100 Main St', 'Wilmington', 'DE', '19801'], [39.7391, -75.5398]),
  store(119, 'Washington Pharmacy', ['100 Main St', 'Washington', 'DC', '20001'], [38.9072, -77.0369]),
  store(120, 'Baltimore Pharmacy', ['100 Main St', 'Baltimore', 'MD', '21202'], [39.2904, -76.6122]),
  store(121, 'Richmond Pharmacy', ['100 Main St', 'Richmond', 'VA', '23219'], [37.5407, -77.436]),
  store(122, 'Charleston Pharmacy', ['100 Main St', 'Charleston', 'WV', '25301'], [38.3498, -81.6326]),
  store(123, 'Charlotte Pharmacy', ['100 Main St', 'Charlotte', 'NC', '28202'], [35.2271, -80.8431]),
  store(124, 'Columbia Pharmacy', ['100 Main St', 'Columbia', 'SC', '29201'], [34.0007, -81.0348]),
  store(125, 'Atlanta Pharmacy', ['100 Main St', 'Atlanta', 'GA', '30303'], [33.749, -84.388]),
  store(126, 'Miami Pharmacy', ['100 Main St', 'Miami', 'FL', '33130'], [25.7617, -80.1918]),
  store(127, 'Birmingham Pharmacy', ['100 Main St', 'Birmingham', 'AL', '35203'], [33.5186, -86.8104]),
  store(128, 'Nashville Pharmacy', ['100 Main St', 'Nashville', 'TN', '37203'], [36.1627, -86.7816]),
  store(129, 'Jackson Pharmacy', ['100 Main St', 'Jackson', 'MS', '39201'], [32.2988, -90.1848]),
  store(130, 'Louisville Pharmacy', ['100 Main St', 'Louisville', 'KY', '40202'], [38.2527, -85.7585]),
  store(131, 'Columbus Pharmacy', ['100 Main St', 'Columbus', 'OH', '43215'], [39.9612, -82.9988]),
  store(132, 'Indianapolis Pharmacy', ['100 Main St', 'Indianapolis', 'IN', '46204'], [39.7684, -86.1581]),
  store(133, 'Detroit Pharmacy', ['100 Main St', 'Detroit', 'MI', '48226'], [42.3314, -83.0458]),
  store(134, 'Des Moines Pharmacy', ['100 Main St', 'Des Moines', 'IA', '50309'], [41.5868, -93.625]),
  store(135, 'Milwaukee Pharmacy', ['100 Main St', 'Milwaukee', 'WI', '53202'], [43.0389, -87.9065]),
  store(136, 'Minneapolis Pharmacy', ['100 Main St', 'Minneapolis', 'MN', '55401'], [44.9778, -93.265]),
  store(137, 'Sioux Falls Pharmacy', ['100 Main St', 'Sioux Falls', 'SD', '57104'], [43.5446, -96.7311]),
  store(138, 'Fargo Pharmacy', ['100 Main St', 'Fargo', 'ND', '58102'], [46.8772, -96.7898]),
  store(139, 'Billings Pharmacy', ['100 Main St', 'Billings', 'MT', '59101'], [45.7833, -108.5007]),
  store(140, 'Chicago Pharmacy', ['100 Main St', 'Chicago', 'IL', '60601'], [41.8781, -87.6298]),
  store(141, 'St. Louis Pharmacy', ['100 Main St', 'St. Louis', 'MO', '63101'], [38.627, -90.1994]),
  store(142, 'Wichita Pharmacy', ['100 Main St', 'Wichita', 'KS', '67202'], [37.6872, -97.3301]),
  store(143, 'Omaha Pharmacy', ['100 Main St', 'Omaha', 'NE', '68102'], [41.2565, -95.9345]),
  store(144, 'New Orleans Pharmacy', ['100 Main St', 'New Orleans', 'LA', '70112'], [29.9511, -90.0715]),
  store(145, 'Little Rock Pharmacy', ['100 Main St', 'Little Rock', 'AR', '72201'], [34.7465, -92.2896]),
  store(146, 'Oklahoma City Pharmacy', ['100 Main St', 'Oklahoma City', 'OK', '73102'], [35.4676, -97.5164]),
  store(147, 'Dallas Pharmacy', ['100 Main St', 'Dallas', 'TX', '75201'], [32.7767, -96.797]),
  store(148, 'Houston Pharmacy', ['100 Main St', 'Houston', 'TX', '77002'], [29.7604, -95.3698]),
  store(149, 'Denver Pharmacy', ['100 Main St', 'Denver', 'CO', '80202'], [39.7392, -104.9903]),
  store(150, 'Cheyenne Pharmacy', ['100 Main St', 'Cheyenne', 'WY', '82001'], [41.14, -104.8202]),
  store(151, 'Boise Pharmacy', ['100 Main St', 'Boise', 'ID', '83702'], [43.615, -116.2023]),
  store(152, 'Salt Lake City Pharmacy', ['100 Main St', 'Salt Lake City', 'UT', '84101'], [40.7608, -111.891]),
  store(153, 'Phoenix Pharmacy', ['100 Main St', 'Phoenix', 'AZ', '85004'], [33.4484, -112.074]),
  store(154, 'Albuquerque Pharmacy', ['100 Main St', 'Albuquerque', 'NM', '87102'], [35.0844, -106.6504]),
  store(155, 'Las Vegas Pharmacy', ['100 Main St', 'Las Vegas', 'NV', '89101'], [36.1699, -115.1398]),
  store(156, 'Los Angeles Pharmacy', ['100 Main St', 'Los Angeles', 'CA', '90012'], [34.0522, -118.2437]),
  store(157, 'Honolulu Pharmacy', ['100 Main St', 'Honolulu', 'HI', '96813'], [21.3069, -157.8583]),
  store(158, 'Portland Pharmacy', ['100 Main St', 'Portland', 'OR', '97204'], [45.5152, -122.6784]),
  store(159, 'Seattle Pharmacy', ['100 Main St', 'Seattle', 'WA', '98101'], [47.6062, -122.3321]),
  store(160, 'Anchorage Pharmacy', ['100 Main St', 'Anchorage', 'AK', '99501'], [61.2181, -149.9003]),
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
