import { beforeTreatment } from './before-treatment';
import { brokenBone } from './broken-bone';
import { toScript } from './complaint';
import { complaints } from './complaints';
import { covidAssessment } from './covid-assessment';
import { highBloodPressure } from './high-blood-pressure';
import { memberOnboarding } from './member-onboarding';
import { primaryCare } from './primary-care';
import { renewal } from './renewal';
import type { Script } from './script';
import { treatment } from './treatment';
import { welcome } from './welcome';

const scripts = new Map<string, Script>([
  ['erectile_dysfunction', treatment],
  ...[
    welcome,
    memberOnboarding,
    primaryCare,
    brokenBone,
    highBloodPressure,
    beforeTreatment,
    covidAssessment,
    renewal,
    ...complaints.map(toScript),
  ].map((script) => [script.name, script] as const),
]);

export function scriptNamed(name: string | undefined): Script | undefined {
  return name ? scripts.get(name) : undefined;
}
