/** One call for every operation of a service: an operation without one does not compile. */
export type Calls<Service> = Record<keyof Service, () => Promise<unknown>>;

/** Waits for the service's answer, which must hold what callers read. */
export async function reads<Result>(reply: Promise<Result>, ...fields: Array<keyof NonNullable<Result>>) {
  const result = await reply;
  for (const field of fields) expect(result).toHaveProperty([String(field)]);
  return result;
}
