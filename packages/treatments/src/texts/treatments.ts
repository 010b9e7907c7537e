import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { ContentFields } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { configuration } from '#/utils/src/configuration/configuration';
import { type MedicationData, type ShippingStatusResponse, TreatmentType } from '#/wire/src/treatments';
import type { ShippingOption } from '../records/options';

/** Two of the pages' codes lack their first letter in the content service. */
const TREATMENTS: Record<TreatmentType, { planName: string; shortText: string; successPage: string }> = {
  [TreatmentType.ERECTILE_DYSFUNCTION]: { planName: 'ed', shortText: 'ED', successPage: 'successPendingPageEd' },
  [TreatmentType.BIRTH_CONTROL]: { planName: 'bc', shortText: 'BC', successPage: 'uccessPendingPageBc' },
  [TreatmentType.BEHAVIORAL_HEALTH]: { planName: 'bh', shortText: 'BH', successPage: 'uccessPendingPageBh' },
};

/** The name of a plan in analytics. */
export function getPlanNameFromTreatmentType(treatmentType: TreatmentType | undefined): string {
  return treatmentType ? TREATMENTS[treatmentType].planName : 'unknown';
}

/** "Sildenafil 50 mg" */
export function formatMedicationName({
  name,
  strength,
  unit,
}: Partial<Pick<MedicationData, 'name' | 'strength' | 'unit'>>): string {
  return [name, strength, unit].filter(Boolean).join(' ');
}

export function getMedicalDisclaimerText(treatmentType: TreatmentType): string | undefined {
  const treatment_type = TREATMENTS[treatmentType].shortText;
  return content().getString('treatmentPlan.medication.disclaimerText', undefined, { treatment_type });
}

export function getSymptomNameByTreatmentType(treatmentType: TreatmentType): string | undefined {
  return treatmentType === TreatmentType.ERECTILE_DYSFUNCTION
    ? content().getString('common.care.erectile.dys')
    : undefined;
}

export function getSymptomImageUrl(symptomCode: string): string | undefined {
  return content().getImageUrl(content().getSymptom(symptomCode).svgImage);
}

/** The page that a member sees while the clinician looks at the order. */
export function getSuccessScreenContent(treatmentType: TreatmentType): ContentFields | undefined {
  const code = `promoComp.itemsContainerSection.${TREATMENTS[treatmentType].successPage}`;
  return content().getResolvedEntryFields({ type: 'promoCompItemsContainerSection', code });
}

/** Nothing for a delivered order. */
export function getStatusText(status: ShippingStatusResponse | undefined): string | undefined {
  return status && status !== 'delivered' ? content().getString(`treatmentPlan.shippingStatus.${status}`) : undefined;
}

export function getMessageForShippingOptionsSelect(
  options: ShippingOption[],
  selectedIndex: number,
): string | undefined {
  const selected = options[selectedIndex]?.type;
  if (options.length === 1 && options[0]?.type === 'Monthly') {
    return content().getString('treatmentPlan.shippingFrequency.onlyMonthlyMessage');
  }
  if (options.length !== 2 || !selected) return undefined;
  return content().getString(
    selected === 'Monthly'
      ? 'treatmentPlan.shippingFrequency.monthlySelected'
      : 'treatmentPlan.shippingFrequency.quarterlySelected',
  );
}

export const MedicationTypes = {
  SILEDENAFIL: 'sildenafil',
  TADALAFIL: 'tadalafil',
} as const;

/** Whether the website has a page about the medication. */
export const hasDrugInfo = ({ name }: Pick<MedicationData, 'name'>): boolean =>
  Object.values(MedicationTypes).some((medication) => medication === name.toLowerCase());

export function onDrugInfoPress(name: string): void {
  const uri = `${configuration.get('ZELK_PUBLIC_WEB_URL')}/treatment/mens-health/${name}/`;
  NavService.navigate(Routes.WebviewCard, { uri, invert: true });
}

const content = () => Container.getInstance(Ids.Content);
