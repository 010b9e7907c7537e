import { STATES_AND_TERRITORIES } from '#/wire/src/states';

const codes = new Map([
  ...STATES_AND_TERRITORIES.flatMap(({ value, display }): Array<[string, string]> => {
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
