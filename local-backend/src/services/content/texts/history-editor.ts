/*
 * Builds the wording for a medical history editor with five sections, in English and Spanish.
 * Button labels that are the same in all sections are generated from two small tables, and the
 * texts that differ by section are written out by hand under the same key prefix. The generated
 * entries are spread in first, so a handwritten entry with the same key would replace the
 * generated one. The remaining entries name common conditions, allergies and surgeries. Some names
 * occur under more than one key, such as "Asthma" and "High cholesterol", so a new wording has to
 * be made at both places.
 */
import type { Texts } from './text';

/**
 * These names become part of the lookup keys, so their spelling and capitals must match the
 * handwritten 'medical.history.section.' entries below. A name added here gains four button labels
 * only. The other six texts, which are title, emptyTitle, description, noneButtonTitle,
 * searchTitle and searchInputPlaceholder, have to be written by hand, and the compiler does not
 * report them as absent because the keys are plain strings. The headings under
 * 'search.common.searches.' are not derived from this list either: they spell the sections with
 * dots, as in 'chronic.conditions', and there is none for medications. The 'common' entries share
 * the prefix but are no section, so they get no buttons.
 */
const SECTIONS = ['allergies', 'chronicConditions', 'familyHistory', 'medications', 'surgeries'];
/**
 * Crossed with SECTIONS, these four labels give 5 × 4 = 20 entries. For 'allergies' and
 * addButtonTitle the key is 'medical.history.section.allergies.addButtonTitle', with the text
 * "Add" or "Agregar". The outer flatMap matters: it yields one flat list of 20 key and text pairs,
 * as Object.fromEntries expects, where a plain map would give five lists of pairs and wrong keys.
 * The five sections share the same text objects rather than copies, so changing one in place at
 * run time would show in all of them. A section that needs its own label can have a handwritten
 * entry after the spread.
 */
const sectionButtons = {
  addButtonTitle: { en: 'Add', es: 'Agregar' },
  removeButtonTitle: { en: 'Remove', es: 'Quitar' },
  saveButtonTitle: { en: 'I’m done', es: 'Listo' },
  searchSaveTitle: { en: 'Save', es: 'Guardar' },
};

/** The medical-history editor in a chat, and the names of the common items that its searches offer. */
export const historyEditorTexts: Texts = {
  ...Object.fromEntries(
    SECTIONS.flatMap((section) =>
      Object.entries(sectionButtons).map(([name, text]) => [`medical.history.section.${section}.${name}`, text]),
    ),
  ),
  'bh.treatmentSelection.anxiety': { en: 'Anxiety', es: 'Ansiedad' },
  'bh.treatmentSelection.depression': { en: 'Depression', es: 'Depresión' },
  'common.confirm': { en: 'Confirm', es: 'Confirmar' },
  'commonConditions.allergy.aspirine': { en: 'Aspirin', es: 'Aspirina' },
  'commonConditions.allergy.beesting': { en: 'Bee stings', es: 'Picaduras de abeja' },
  'commonConditions.allergy.cephalosporins': { en: 'Cephalosporins', es: 'Cefalosporinas' },
  'commonConditions.allergy.iodine': { en: 'Iodine', es: 'Yodo' },
  'commonConditions.allergy.nsaids': { en: 'NSAIDs', es: 'AINE' },
  'commonConditions.allergy.peanuts': { en: 'Peanuts', es: 'Maní' },
  'commonConditions.allergy.penicillin': { en: 'Penicillin', es: 'Penicilina' },
  'commonConditions.allergy.seafood': { en: 'Seafood', es: 'Mariscos' },
  'commonConditions.allergy.sulfa': { en: 'Sulfa drugs', es: 'Sulfamidas' },
  'commonConditions.appendectomy': { en: 'Appendectomy', es: 'Apendicectomía' },
  'commonConditions.bariatric_surgery': { en: 'Weight-loss surgery', es: 'Cirugía bariátrica' },
  'commonConditions.breast_cancer': { en: 'Breast cancer', es: 'Cáncer de mama' },
  'commonConditions.cabg': { en: 'Heart bypass', es: 'Baipás coronario' },
  'commonConditions.cataract': { en: 'Cataract surgery', es: 'Cirugía de cataratas' },
  'commonConditions.colorectal_cancer': { en: 'Colorectal cancer', es: 'Cáncer colorrectal' },
  'commonConditions.diabetes_type_2': { en: 'Type 2 diabetes', es: 'Diabetes tipo 2' },
  'commonConditions.gallbladder_removal': { en: 'Gallbladder removal', es: 'Extirpación de la vesícula' },
  'commonConditions.heart_failure': { en: 'Heart failure', es: 'Insuficiencia cardíaca' },
  'commonConditions.ischemic_heart_disease': { en: 'Coronary heart disease', es: 'Cardiopatía isquémica' },
  'commonConditions.osteoporosis': { en: 'Osteoporosis', es: 'Osteoporosis' },
  'commonConditions.tonsils_removal': { en: 'Tonsil removal', es: 'Extirpación de las amígdalas' },
  'coronavirus.appstring.chat.e201_chronic_lung_disease.asthma': { en: 'Asthma', es: 'Asma' },
  'coronavirus.appstring.chat.e201_chronic_lung_disease.copd': { en: 'COPD', es: 'EPOC' },
  'coronavirus.appstring.chat.e201_chronic_lung_disease.kidney_disease': {
    en: 'Kidney disease',
    es: 'Enfermedad renal',
  },
  'management.onboarding.dyslipidemia.abnormal_lipid_level.options.cholesterol.label': {
    en: 'High cholesterol',
    es: 'Colesterol alto',
  },
  'medical.history.load.failed': {
    en: 'We couldn’t load the medical history. Please check your connection.',
    es: 'No pudimos cargar el historial médico. Revise su conexión.',
  },
  'medical.history.save_entries': { en: 'Save them', es: 'Guardarlos' },
  'medical.history.save.failed': {
    en: 'We couldn’t save this. Nothing is lost: please try again.',
    es: 'No pudimos guardarlo. No se perdió nada: inténtelo de nuevo.',
  },
  'medical.history.section.common.missingInfoTitle': { en: 'Missing Info', es: 'Faltan datos' },
  'medical.history.section.common.unanswered': { en: 'Not answered yet', es: 'Aún sin respuesta' },
  'medical.history.unified.add.button': { en: '+Add', es: '+Agregar' },
  'medical.history.unified.continue.button': { en: 'Save & Continue', es: 'Guardar y continuar' },
  'medical.history.unified.none.button': { en: 'None', es: 'No hay' },
  'medical.history.unified.none.chosen': { en: 'None', es: 'No hay' },
  'medical.history.unsaved': {
    en: 'Some of these entries have not been saved.',
    es: 'Algunos de estos datos no se han guardado.',
  },
  'primary.care.chronic_conditions.asthma': { en: 'Asthma', es: 'Asma' },
  'primary.care.chronic_conditions.cholesterol_issues': { en: 'High cholesterol', es: 'Colesterol alto' },
  'primary.care.chronic_conditions.gout': { en: 'Gout', es: 'Gota' },
  'profile.diabetes': { en: 'Diabetes', es: 'Diabetes' },
  'profile.high_blood_pressure': { en: 'High blood pressure', es: 'Presión arterial alta' },
  'substance.use': { en: 'Substance use', es: 'Consumo de sustancias' },
  'medical.history.section.allergies.title': { en: 'Allergies', es: 'Alergias' },
  'medical.history.section.allergies.emptyTitle': { en: 'No known allergies', es: 'Sin alergias conocidas' },
  'medical.history.section.allergies.description': {
    en: 'E.g., penicillins, sulfa drugs, NSAIDs, nuts, seafood, bee stings, etc.',
    es: 'Por ejemplo, penicilinas, sulfamidas, AINE, nueces, mariscos, picaduras de abeja, etc.',
  },
  'medical.history.section.allergies.noneButtonTitle': { en: 'I don’t have any', es: 'No tengo ninguna' },
  'medical.history.section.allergies.searchTitle': { en: 'Search allergies', es: 'Buscar alergias' },
  'medical.history.section.allergies.searchInputPlaceholder': { en: 'Search allergies', es: 'Buscar alergias' },
  'medical.history.section.chronicConditions.title': { en: 'Chronic conditions', es: 'Afecciones crónicas' },
  'medical.history.section.chronicConditions.emptyTitle': {
    en: 'No chronic conditions',
    es: 'Sin afecciones crónicas',
  },
  'medical.history.section.chronicConditions.description': {
    en: 'E.g., high blood pressure, high cholesterol, diabetes, GERD, gout, asthma, migraines depression, etc.',
    es: 'Por ejemplo, presión arterial alta, colesterol alto, diabetes, reflujo, gota, asma, migrañas, depresión, etc.',
  },
  'medical.history.section.chronicConditions.noneButtonTitle': { en: 'I don’t have any', es: 'No tengo ninguna' },
  'medical.history.section.chronicConditions.searchTitle': {
    en: 'Search chronic conditions',
    es: 'Buscar afecciones crónicas',
  },
  'medical.history.section.chronicConditions.searchInputPlaceholder': {
    en: 'Search chronic conditions',
    es: 'Buscar afecciones crónicas',
  },
  'medical.history.section.familyHistory.title': { en: 'Family health history', es: 'Historial médico familiar' },
  'medical.history.section.familyHistory.emptyTitle': {
    en: 'No known conditions in family',
    es: 'Sin afecciones conocidas en la familia',
  },
  'medical.history.section.familyHistory.description': {
    en: 'E.g., high cholesterol, breast cancer, thyroid problems, IBD, etc.',
    es: 'Por ejemplo, colesterol alto, cáncer de mama, problemas de tiroides, EII, etc.',
  },
  'medical.history.section.familyHistory.noneButtonTitle': { en: 'No known family conditions', es: 'Ninguna conocida' },
  'medical.history.section.familyHistory.searchTitle': {
    en: 'Search chronic conditions',
    es: 'Buscar afecciones crónicas',
  },
  'medical.history.section.familyHistory.searchInputPlaceholder': {
    en: 'Search chronic conditions',
    es: 'Buscar afecciones crónicas',
  },
  'medical.history.section.medications.title': { en: 'Medications & supplements', es: 'Medicamentos y suplementos' },
  'medical.history.section.medications.emptyTitle': {
    en: 'No medications or supplements',
    es: 'Sin medicamentos ni suplementos',
  },
  'medical.history.section.medications.description': {
    en: 'Include everything you take regularly',
    es: 'Incluya todo lo que toma con regularidad',
  },
  'medical.history.section.medications.noneButtonTitle': { en: 'Not taking any', es: 'Ninguno' },
  'medical.history.section.medications.searchTitle': {
    en: 'Search medications & supplements',
    es: 'Buscar medicamentos y suplementos',
  },
  'medical.history.section.medications.searchInputPlaceholder': {
    en: 'Search medications & supplements',
    es: 'Buscar medicamentos y suplementos',
  },
  'medical.history.section.surgeries.title': {
    en: 'Surgeries & medical procedures',
    es: 'Cirugías y procedimientos médicos',
  },
  'medical.history.section.surgeries.emptyTitle': {
    en: 'No surgeries or procedures',
    es: 'Sin cirugías ni procedimientos',
  },
  'medical.history.section.surgeries.description': {
    en: 'E.g., Appendectomy, cataract, cholecystectomy, hernia repair surgery, etc.',
    es: 'Por ejemplo, apendicectomía, cataratas, colecistectomía, reparación de hernia, etc.',
  },
  'medical.history.section.surgeries.noneButtonTitle': { en: 'I haven’t had any', es: 'No he tenido ninguna' },
  'medical.history.section.surgeries.searchTitle': { en: 'Search surgeries', es: 'Buscar cirugías' },
  'medical.history.section.surgeries.searchInputPlaceholder': { en: 'Search surgeries', es: 'Buscar cirugías' },
  'search.common.searches.allergies.title': { en: 'COMMON ALLERGIES', es: 'ALERGIAS FRECUENTES' },
  'search.common.searches.chronic.conditions.title': { en: 'COMMON CONDITIONS', es: 'AFECCIONES FRECUENTES' },
  'search.common.searches.family.history.title': { en: 'COMMON CONDITIONS', es: 'AFECCIONES FRECUENTES' },
  'search.common.searches.surgeries.title': { en: 'COMMON SURGERIES', es: 'CIRUGÍAS FRECUENTES' },
};
