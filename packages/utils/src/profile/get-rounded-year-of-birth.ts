/** Nearest multiple of 5 to the year of "1987-03-04": as much of a birth date as leaves the phone. */
export function getRoundedYearOfBirth(birthDate: string | undefined): number | undefined {
  const year = Number(birthDate?.split('-')[0]);
  return year ? Math.round(year / 5) * 5 : undefined;
}
