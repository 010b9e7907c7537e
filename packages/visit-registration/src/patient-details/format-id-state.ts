import { type StateOption, US_STATES } from '#/wire/src/states';

/** Those whose names identity cards print, territories included. */
export const ID_STATES: readonly StateOption[] = [
  ...US_STATES,
  { value: 'AS', display: 'American Samoa' },
  { value: 'GU', display: 'Guam' },
  { value: 'MP', display: 'Northern Mariana Islands' },
  { value: 'PR', display: 'Puerto Rico' },
  { value: 'VI', display: 'United States Virgin Islands' },
];

const codes = new Map([
  ...ID_STATES.flatMap(({ value, display }): Array<[string, string]> => {
    const name = display.toLowerCase();
    return [
      [name, value],
      [name.replaceAll(' ', ''), value],
    ];
  }),
  ['districtcolumbia', 'DC'],
]);

/** The two-letter code of a state as a document prints it. */
export function formatIDState(state: string | undefined): string | undefined {
  if (state?.length === 2) return state.toUpperCase();
  return codes.get(state?.trim().toLowerCase() ?? '');
}
