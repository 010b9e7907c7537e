import { type Context, Hono } from 'hono';
import { accountById } from '../../people/accounts';
import { detailsOf } from '../../people/members';

/**
 * A driving licence of a person and a state authority that don't exist, for trying the scan. `?of=ben` gives it the name
 * and the birth date of somebody who can log in, `&born=1990-04-23` another birth date, and an element's id whatever it is
 * to hold: `&DAC=MARY ANN&DCS=O'NEILL&DBA=NONE`.
 */
export const specimenRoutes = new Hono();

const SVG = { 'content-type': 'image/svg+xml' };

/** By the element ids of the AAMVA card standard; its dates are month, day, year. */
const ELEMENTS = {
  DAQ: 'S00000001',
  DCS: 'SAMPLE',
  DAC: 'ALEX',
  DBD: '01152024',
  DBB: '04231990',
  DBA: '04232040',
  DBC: '2',
  DAG: '123 MAIN ST',
  DAI: 'COLUMBUS',
  DAJ: 'OH',
  DAK: '432150000',
  DCG: 'USA',
};

type Elements = typeof ELEMENTS;

function elementsFor(context: Context): Elements {
  const { of, born, ...elements } = context.req.query();
  const person = accountById(of ?? '')?.members[0];
  const [year, month, day] = (born ?? person?.dob ?? '1990-04-23').split('-');
  const { firstName, lastName } = person ? detailsOf(person) : {};
  const names = person && { DCS: lastName?.toUpperCase() || 'NONE', DAC: firstName?.toUpperCase() || 'NONE' };
  return { ...ELEMENTS, ...names, DBB: `${month}${day}${year}`, ...elements };
}

/** The header, then one subfile. It begins 31 characters in. */
export function specimenBarcode(elements: Elements = ELEMENTS): string {
  const subfile = `DL${Object.entries(elements)
    .map(([id, value]) => id + value)
    .join('\n')}\r`;
  return `@\n\x1e\rANSI 000000100001DL0031${String(subfile.length).padStart(4, '0')}${subfile}`;
}

specimenRoutes.get('/front.svg', (context) => {
  const { DAQ, DAC, DCS, DBB, DBA, DAG, DAI, DAJ, DAK } = elementsFor(context);
  const date = (digits: string) => digits.replace(/(..)(..)/, '$1/$2/');
  const address = [DAG, `${DAI}, ${DAJ} ${DAK.slice(0, 5)}`];
  const lines = [`${DAC} ${DCS}`, ...address, `Born ${date(DBB)}`, `Expires ${date(DBA)}`, `No. ${DAQ}`];
  const front = `<rect x="40" y="150" width="240" height="320" rx="12" fill="#c9d8e6"/>
    <circle cx="160" cy="270" r="62" fill="#7d97ae"/><path d="M60 470a100 110 0 0 1 200 0z" fill="#7d97ae"/>
    ${lines.map((line, row) => `<text x="320" y="${190 + row * 54}" font-size="34">${line}</text>`).join('')}`;
  return context.body(card(front), 200, SVG);
});

specimenRoutes.get('/back.svg', async (context) => {
  const { toSVG } = await import('bwip-js');
  const options = { bcid: 'pdf417', text: specimenBarcode(elementsFor(context)), columns: 6, eclevel: 4 };
  const barcode = toSVG(options).replace('<svg ', '<svg x="48" y="135" width="760" height="370" ');
  return context.body(card(barcode), 200, SVG);
});

function card(content: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1712" height="1080" viewBox="0 0 856 540" font-family="sans-serif">
    <rect width="856" height="540" fill="#fff"/><rect width="856" height="104" fill="#2b6e8f"/>
    <text x="40" y="66" font-size="36" font-weight="bold" fill="#fff">SPECIMEN · NOT A VALID LICENSE</text>
    ${content}
  </svg>`;
}
