/** A medicine is shown by the name on its label, and found by both. */
export const medicinesInSpanish: Record<string, string | undefined> = {
  Acetaminophen: 'Acetaminofén Paracetamol',
  Albuterol: 'Salbutamol',
  Amlodipine: 'Amlodipino',
  Amoxicillin: 'Amoxicilina',
  Atorvastatin: 'Atorvastatina',
  Cetirizine: 'Cetirizina',
  Gabapentin: 'Gabapentina',
  Ibuprofen: 'Ibuprofeno',
  Levothyroxine: 'Levotiroxina',
  Losartan: 'Losartán',
  Metformin: 'Metformina',
  Omeprazole: 'Omeprazol',
  Sertraline: 'Sertralina',
};
