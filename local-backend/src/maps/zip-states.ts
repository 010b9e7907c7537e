/** By the first three digits of its ZIP codes: where each state begins. */
const BEGINNINGS = `
  005 NY, 006 PR, 010 MA, 028 RI, 030 NH, 039 ME, 050 VT, 060 CT, 070 NJ, 100 NY, 150 PA, 197 DE,
  200 DC, 201 VA, 202 DC, 206 MD, 220 VA, 247 WV, 270 NC, 290 SC, 300 GA, 320 FL, 350 AL, 370 TN,
  386 MS, 398 GA, 400 KY, 430 OH, 460 IN, 480 MI, 500 IA, 530 WI, 550 MN, 570 SD, 580 ND, 590 MT,
  600 IL, 630 MO, 660 KS, 680 NE, 700 LA, 716 AR, 730 OK, 750 TX, 800 CO, 820 WY, 832 ID, 840 UT,
  850 AZ, 870 NM, 889 NV, 900 CA, 967 HI, 970 OR, 980 WA, 995 AK
`
  .trim()
  .split(/,\s+/);

/** "CA" of "94103". Nothing for what is no ZIP code, and before the first that is given out. */
export function stateOfZipCode(zip = ''): string | undefined {
  if (!/^\d{5}$/.test(zip)) return undefined;
  return BEGINNINGS.findLast((beginning) => beginning.slice(0, 3) <= zip.slice(0, 3))?.slice(4);
}
