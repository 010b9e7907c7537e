/*
 * Holds the medication list and answers searches in it, from ingredient to form to dosage. `drug`
 * expands each compact row into products once, when the module loads, and the lookups only read
 * the result. A member's path runs from `findDrug` through `formsOf` to `dosagesOf`, whose entries
 * carry the `concept_id` that `knowledgeOf` later turns back into a full description. Those ids
 * come from a product's position in its row, so the order of forms, strengths and variants
 * matters.
 */
import type { Dosage, MedicationKnowledge } from '#/wire/src/profile';
import { inSpanish } from '../spanish/in-spanish';
import { medicinesInSpanish } from './medicines-in-spanish';

/** An active ingredient, as the medication search finds it. */
export interface Drug {
  code: string;
  name: string;
  brands: string[];
  alsoKnownAs: string;
  products: Product[];
}

/** What a pharmacy hands out: an ingredient in one form and strength, and perhaps one of several variants. */
interface Product extends Required<Dosage> {
  form: string;
  /**
   * One element of the wire type's list; `knowledgeOf` wraps it in a list again.
   */
  strength: NonNullable<MedicationKnowledge['meds_prescribable_ingredient_maps']>[number];
}

/** By form. A strength is written "5mg" or "20mg/1mL", and may be followed by its variants. */
type Strengths = Record<string, Array<string | [strength: string, ...variants: string[]]>>;

/**
 * The rows can call `drug` above its declaration because function declarations are hoisted; as a
 * `const` arrow function it would throw while the module loads. Add new strengths at the end of a
 * row, since one put in between shifts the ids of all that follow.
 */
export const drugs: Drug[] = [
  drug('267950', 'Atorvastatin', ['Lipitor'], { Tablet: ['10mg', '20mg', '40mg', '80mg'] }),
  drug('267207', 'Lisinopril', ['Prinivil', 'Zestril'], {
    Tablet: ['10mg', '2.5mg', '20mg', '40mg', '5mg'],
    'Oral solution': ['1mg/1mL'],
  }),
  drug('265397', 'Albuterol', ['ProAir', 'Ventolin'], {
    Inhaler: ['90mcg'],
    'Nebulizer solution': ['2.5mg/3mL'],
    Syrup: ['2mg/5mL'],
    Tablet: ['2mg', '4mg'],
  }),
  drug('266618', 'Levothyroxine', ['Synthroid', 'Levoxyl'], {
    Tablet: ['25mcg', '50mcg', '75mcg', '100mcg', '125mcg'],
  }),
  drug('266795', 'Amlodipine', ['Norvasc'], { Tablet: ['2.5mg', '5mg', '10mg'] }),
  drug('267105', 'Gabapentin', ['Neurontin'], { Capsule: ['100mg', '300mg', '400mg'], Tablet: ['600mg', '800mg'] }),
  drug('266258', 'Omeprazole', ['Prilosec'], { Capsule: ['10mg', '20mg', '40mg'] }),
  drug('266132', 'Metformin', ['Glucophage', 'Fortamet'], {
    Tablet: [
      ['500mg', 'immediate release', 'extended release'],
      '850mg',
      ['1000mg', 'immediate release', 'extended release'],
    ],
    'Oral solution': ['500mg/5mL'],
  }),
  drug('267728', 'Losartan', ['Cozaar'], { Tablet: ['25mg', '50mg', '100mg'] }),
  drug('5640', 'Ibuprofen', ['Advil', 'Motrin'], {
    Tablet: ['200mg', '400mg', '600mg', '800mg'],
    Capsule: ['200mg'],
    'Chewable tablet': ['100mg'],
    'Oral suspension': ['100mg/5mL'],
    Drops: ['40mg/1mL'],
  }),
  drug('161', 'Acetaminophen', ['Tylenol'], { Tablet: ['325mg', '500mg'], 'Oral suspension': ['160mg/5mL'] }),
  drug('723', 'Amoxicillin', ['Amoxil'], {
    Capsule: ['250mg', '500mg'],
    'Oral suspension': ['250mg/5mL', '400mg/5mL'],
  }),
  drug('20610', 'Cetirizine', ['Zyrtec'], { Tablet: ['5mg', '10mg'], Syrup: ['5mg/5mL'] }),
  drug('6918', 'Metoprolol', ['Lopressor', 'Toprol-XL'], {
    Tablet: [
      ['25mg', 'tartrate', 'succinate, extended release'],
      ['50mg', 'tartrate', 'succinate, extended release'],
    ],
  }),
  drug('88249', 'Montelukast', ['Singulair'], { Tablet: ['10mg'], 'Chewable tablet': ['4mg', '5mg'] }),
  drug('36437', 'Sertraline', ['Zoloft'], { Tablet: ['25mg', '50mg', '100mg'] }),
];

/** Ends every search for one, so that whoever takes something else can go on. */
export const OTHER_DRUG = { code: 'other_drug', name: 'Another medication' };

export function findDrug(code: unknown): Drug | undefined {
  // Compares as text, so the number 161 finds '161'. `OTHER_DRUG` is not in the list and gives
  // undefined.
  return drugs.find((known) => known.code === String(code));
}

export function formsOf({ products }: Drug): string[] {
  // A set keeps the order of first appearance, so the forms come out as the row lists them.
  return [...new Set(products.map(({ form }) => form))];
}

/** Variants of one strength come as a list. The form is named as the member has read it. */
export function dosagesOf({ products }: Drug, wanted: string): Array<Dosage | Dosage[]> {
  const offered = products.filter(({ form }) => form === wanted || inSpanish(form) === wanted);
  // Works through each distinct label once. Metformin tablets give a list of two for 500mg, a
  // single 850mg, and a list of two for 1000mg.
  return [...new Set(offered.map(({ dosage }) => dosage))].flatMap((label): Array<Dosage | Dosage[]> => {
    const variants = offered
      .filter(({ dosage }) => dosage === label)
      .map(({ dosage, concept_id, name }) => ({ dosage, concept_id, name }));
    // `flatMap` removes one level of nesting: the extra brackets keep several variants together,
    // while a lone one comes out bare.
    return variants.length > 1 ? [variants] : variants;
  });
}

export function knowledgeOf(conceptId: unknown): MedicationKnowledge | undefined {
  for (const { code, name, products } of drugs) {
    const product = products.find(({ concept_id }) => concept_id === String(conceptId));
    if (!product) continue;
    return {
      name: product.name,
      dosage_form_enum: product.form,
      meds_ingredient: { name, concept_id: code },
      meds_prescribable_ingredient_maps: [product.strength],
    };
  }
  return undefined;
}

/** A product's concept is the ingredient's code and its own position in two digits. */
function drug(code: string, name: string, brands: string[], forms: Strengths): Drug {
  const products = Object.entries(forms).flatMap(([form, strengths]) =>
    strengths.flatMap((entry) => {
      // A plain '850mg' and a list with variants both become a flat list, strength first.
      const [written = '', ...variants] = [entry].flat();
      const names = variants.length ? variants.map((variant) => `${name} ${variant}`) : [name];
      return names.map((productName) => ({ form, name: productName, ...readStrength(written) }));
    }),
  );
  return {
    code,
    name,
    brands,
    alsoKnownAs: [...brands, medicinesInSpanish[name]].join(' '),
    products: products.map((product, index) => ({ ...product, concept_id: code + String(index).padStart(2, '0') })),
  };
}

function readStrength(written: string): Pick<Product, 'dosage' | 'strength'> {
  // '2.5mg/3mL' yields 2.5, mg, 3 and mL, and the label '2.5mg / 3.0mL'. The amount after the
  // slash must be a whole number; text that doesn't match keeps its label but gets NaN as its
  // numerator.
  const [, amount, unit, per, perUnit] = /^([\d.]+)(\w+)(?:\/(\d+)(\w+))?$/.exec(written) ?? [];
  return {
    dosage: per ? `${amount}${unit} / ${per}.0${perUnit}` : written,
    strength: {
      strength_numerator: Number(amount),
      strength_numerator_unit: unit,
      ...(per && { strength_denominator: Number(per), strength_denominator_unit: perUnit }),
    },
  };
}
