import { help } from '../safety/dangers';
import { beforeTreatment } from './before-treatment';
import { brokenBone } from './broken-bone';
import { changePharmacy } from './change-pharmacy';
import { toScript } from './complaint';
import { complaints } from './complaints';
import { cough } from './complaints/cough';
import { rash } from './complaints/rash';
import { covidAssessment } from './covid-assessment';
import { highBloodPressure } from './high-blood-pressure';
import { medicalQuestion } from './medical-question';
import { memberOnboarding } from './member-onboarding';
import { mentalHealth } from './mental-health';
import { primaryCare } from './primary-care';
import { wayOut } from './questions/choices';
import { renewal } from './renewal';
import { requests } from './requests';
import type { Script, Step } from './script';
import { treatment } from './treatment';
import { urgentCare } from './urgent-care';
import { welcome } from './welcome';

/** Whoever writes that they are in danger is told where there is help, and asked nothing more unless that was wrong. */
const dangers = Object.entries(help).map(
  ([kind, advice]): Step => ({
    id: `danger_${kind}`,
    when: [`danger:${kind}`],
    question: wayOut(advice, 'Back to home', 'go_to_home', 'Nobody is in danger now'),
  }),
);

/** Whoever has searched for a danger reads the same at once. */
const searchedDangers = Object.entries(help).map(([name, advice]): [string, Script] => [
  name,
  { name, steps: [{ id: 'advice', question: wayOut(advice, 'Back to home', 'go_to_home') }] },
]);

const watched = (script: Script): Script => ({ ...script, steps: [...dangers, ...script.steps] });

export const scripts = new Map<string, Script>(
  [
    ...searchedDangers,
    ['erectile_dysfunction', treatment] as const,
    ['mental_health', mentalHealth] as const,
    ['lab_results', medicalQuestion] as const,
    ['prescription_refill', renewal] as const,
    ['cold_or_flu', toScript(cough)] as const,
    ['skin_care', toScript(rash)] as const,
    ['other_issue', urgentCare] as const,
    ['something_else', urgentCare] as const,
    ['care_under_three', urgentCare] as const,
    ...[
      welcome,
      memberOnboarding,
      primaryCare,
      brokenBone,
      highBloodPressure,
      beforeTreatment,
      covidAssessment,
      renewal,
      changePharmacy,
      urgentCare,
      medicalQuestion,
      mentalHealth,
      ...requests,
      ...complaints.map(toScript),
    ].map((script) => [script.name, script] as const),
  ].map(([name, script]) => [name, watched(script)]),
);

export function scriptNamed(name: string | undefined): Script | undefined {
  return name ? scripts.get(name) : undefined;
}
