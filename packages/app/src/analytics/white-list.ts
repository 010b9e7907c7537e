/** Targets by event name. */
export type WhiteList = Readonly<Record<string, readonly string[]>>;

export function shouldReportEvent(name: string, target: unknown, whiteList: WhiteList): boolean {
  return typeof target === 'string' && (whiteList[name]?.includes(target) ?? false);
}
