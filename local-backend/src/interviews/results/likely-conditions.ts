import type { ServerCondition } from '#/wire/src/chat';
import type { Complaint } from '../complaint';
import type { ConditionCode } from '../conditions';
import type { Fact } from '../script';

const PEOPLE_AT_FIRST = 2_400_000;
const MOST_LISTED = 5;

/** What is said beside a condition wherever it is listed. */
const remarks: Partial<Record<ConditionCode, Omit<ServerCondition, 'id'>>> = {
  appendicitis: serious('Get care at once if the pain moves to the lower right and keeps getting worse.'),
  covid_19: { is_actionable: true, action_text: 'Check for COVID-19', action_id: 'covid_cta' },
  drug_interaction: { is_severe: true },
  lyme_disease: { is_location_dependent: true },
  pneumonia: serious('Get care today if breathing gets harder, or with a high fever.'),
  pregnancy: { is_sensitive: true, sensitiveConditionSubtitle: 'Worth a test if a period is late' },
  tonsil_abscess: serious('It is rare. Get care at once if one side swells, or the mouth won’t open fully.'),
};

function serious(seriousConditionDescription: string) {
  return { is_severe: true, seriousConditionDescription };
}

/** Each answer leaves about half of the people who had answered alike so far. */
export function peopleAlike(facts: ReadonlySet<Fact>): number {
  const answers = [...facts].filter((fact) => fact.includes(':')).length;
  return Math.max(10, Math.round(PEOPLE_AT_FIRST * 0.55 ** answers));
}

/** The likeliest conditions with their shares, then those that are worth knowing however rare they are. */
export function likelyConditions({ conditions, worthKnowing = {} }: Complaint, facts: ReadonlySet<Fact>) {
  const weighed = Object.entries(conditions).map(([id, { base, ...factors }]) => ({
    id,
    weight: Object.entries(factors).reduce((sum, [fact, by]) => (facts.has(fact) ? sum * by : sum), base),
  }));
  const total = weighed.reduce((sum, { weight }) => sum + weight, 0);
  const plm = peopleAlike(facts);
  weighed.sort((one, other) => other.weight - one.weight);
  const percents = inWholePercents(weighed.map(({ weight }) => weight / total));
  const ranked = weighed
    .map(({ id }, index) => ({ id, prob: (percents[index] ?? 0) / 100 }))
    .filter(({ prob }) => prob > 0)
    .slice(0, MOST_LISTED)
    .map((listed) => ({ ...listed, plm: Math.round(plm * listed.prob) }));
  const apart = Object.entries(worthKnowing)
    .filter(([id, when]) => when.every((fact) => facts.has(fact)) && !ranked.some((listed) => listed.id === id))
    .map(([id]) => ({ id, is_alpha: true }));
  const remarksOn: Record<string, object | undefined> = remarks;
  const value: ServerCondition[] = [...ranked, ...apart].map((listed) => ({ ...listed, ...remarksOn[listed.id] }));
  return { value, plm };
}

/** Rounded one by one, shares can come to 101%. So all are rounded down, and those that lost most get what is left. */
function inWholePercents(shares: number[]): number[] {
  const parts = shares.map((share) => ({ percent: Math.floor(share * 100), lost: (share * 100) % 1 }));
  const left = 100 - parts.reduce((sum, { percent }) => sum + percent, 0);
  for (const part of [...parts].sort((one, other) => other.lost - one.lost).slice(0, left)) part.percent += 1;
  return parts.map(({ percent }) => percent);
}
