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
import { welcome } from './welcome';

const scripts = new Map(
  [
    welcome,
    memberOnboarding,
    primaryCare,
    brokenBone,
    highBloodPressure,
    beforeTreatment,
    covidAssessment,
    renewal,
    ...complaints.map(toScript),
  ].map((script) => [script.name, script]),
);

export function scriptNamed(name: string | undefined): Script | undefined {
  return name ? scripts.get(name) : undefined;
}
