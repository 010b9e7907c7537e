import { beforeTreatment } from './before-treatment';
import { brokenBone } from './broken-bone';
import { toScript } from './complaint';
import { complaints } from './complaints';
import { covidAssessment } from './covid-assessment';
import { highBloodPressure } from './high-blood-pressure';
import { medicalQuestion } from './medical-question';
import { memberOnboarding } from './member-onboarding';
import { mentalHealth } from './mental-health';
import { primaryCare } from './primary-care';
import { renewal } from './renewal';
import type { Script } from './script';
import { treatment } from './treatment';
import { urgentCare } from './urgent-care';
import { welcome } from './welcome';

export const scripts = new Map<string, Script>([
  ['erectile_dysfunction', treatment],
  ['mental_health', mentalHealth],
  ['lab_results', medicalQuestion],
  ...[
    welcome,
    memberOnboarding,
    primaryCare,
    brokenBone,
    highBloodPressure,
    beforeTreatment,
    covidAssessment,
    renewal,
    urgentCare,
    medicalQuestion,
    mentalHealth,
    ...complaints.map(toScript),
  ].map((script) => [script.name, script] as const),
]);

export function scriptNamed(name: string | undefined): Script | undefined {
  return name ? scripts.get(name) : undefined;
}
