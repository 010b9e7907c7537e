import type { PartnerType } from '#/wire/src/editions';
import { type Insurance, InsuranceStatus, type Payer } from '#/wire/src/payments';

interface Insurer extends Payer {
  /** Editions that work with this insurer; all of them when absent. */
  networks?: PartnerType[];
  /** Whether it pays the whole of a visit. */
  participating: boolean;
  /** What it answers for a member ID that no rule below speaks of. */
  status: InsuranceStatus;
}

/** Whom a member can be insured with. */
export const insurers: Insurer[] = [
  insurer('harbor_health', 'Harbor Health', { participating: true }),
  insurer('lakeshore_plan', 'Lakeshore Plan', { networks: ['wendril', 'pravel'] }),
  insurer('medicare', 'Medicare', { participating: true }),
  insurer('northfield_mutual', 'Northfield Mutual', { status: InsuranceStatus.OUT_OF_NETWORK }),
  insurer('summit_care', 'Summit Care', { status: InsuranceStatus.NETWORK }),
];

/** Member IDs that every insurer answers alike. */
export const memberIdRules: Array<{ begins: string; status: InsuranceStatus }> = [
  { begins: 'OLD', status: InsuranceStatus.INACTIVE },
  { begins: 'OUT', status: InsuranceStatus.OUT_OF_NETWORK },
  { begins: 'ASK', status: InsuranceStatus.UNKNOWN },
];

export function insurersIn(network: string | undefined): Payer[] {
  return insurers
    .filter(({ networks }) => !networks || networks.some((name) => name === network))
    .map(({ id, displayName, alias }) => ({ id, displayName, alias }));
}

/** Nothing until both the insurer and the member ID are known. */
export function checkCoverage({ payerName, memberId }: Insurance): Pick<Insurance, 'status' | 'payer'> {
  if (!payerName || !memberId) return { status: undefined, payer: undefined };
  const found = insurers.find(({ alias }) => alias === payerName);
  const rule = memberIdRules.find(({ begins }) => memberId.toUpperCase().startsWith(begins));
  return {
    status: rule?.status ?? found?.status ?? InsuranceStatus.UNKNOWN,
    payer: found && { configuration: { participating: found.participating } },
  };
}

function insurer(alias: string, displayName: string, rules: Partial<Insurer>): Insurer {
  return { id: `payer-${alias}`, alias, displayName, participating: false, status: InsuranceStatus.ACTIVE, ...rules };
}
