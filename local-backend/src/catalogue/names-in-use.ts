/**
 * What people call things when they write them down, in either language, by the name under which the rules for medicines know
 * them: the catalogue's own, or that of the best known of a kind. No search offers them.
 */

export const illnesses: Record<string, string> = {
  'High blood pressure':
    'blood pressure, high bp, bp, hypertension, HTN, hipertensión, presión alta, tensión alta, la presión',
  'Low blood pressure': 'low bp, hypotension, hipotensión, presión baja, tensión baja',
  'Type 2 diabetes':
    'diabetes, type 1 diabetes, diabetes tipo 1, diabetic, prediabetes, blood sugar, high sugar, azúcar, diabético, diabética',
  'High cholesterol': 'cholesterol, high lipids, hyperlipidemia, colesterol, colesterol alto',
  'Heart disease':
    'heart, heart attack, heart failure, cardiac, coronary, CAD, CHF, angina, chest pain, infarction, stent, bypass, pacemaker, ' +
    'AFib, fibrillation, arrhythmia, tachycardia, aneurysm, stroke, TIA, blood clot, clots, DVT, embolism, thrombosis, ' +
    'corazón, cardíaco, cardíaca, coronario, coronaria, infarto, dolor de pecho, marcapasos, fibrilación, arritmia, ' +
    'taquicardia, aneurisma, derrame cerebral, ictus, coágulo, embolia, trombosis',
  'Kidney disease': 'kidney, renal, CKD, dialysis, nephritis, riñón, riñones, diálisis, nefritis',
  'Liver disease': 'liver, hepatic, cirrhosis, hepatitis, hígado, hepático, hepática, cirrosis',
  'Stomach ulcer': 'ulcer, stomach, stomach bleeding, gastritis, úlcera, estómago',
  'Acid reflux': 'reflux, GERD, heartburn, hiatal hernia, reflujo, acidez, hernia hiatal',
  Cancer: 'tumor, chemo, chemotherapy, leukemia, lymphoma, cáncer, quimioterapia, leucemia',
  Pregnancy: 'pregnant, expecting a baby, embarazo, embarazada',
  Breastfeeding: 'nursing, lactation, lactancia, dar pecho, amamantando',
  Asthma: 'asthmatic, asmático, asmática',
  'Anxiety disorder': 'anxiety, panic attacks, ansiedad, ataques de pánico',
  Depression: 'depressed, depresión',
  'Underactive thyroid': 'thyroid, hypothyroidism, Hashimoto, tiroides',
  Migraine: 'headaches, migraña, jaqueca, dolor de cabeza',
  'Seasonal allergic rhinitis': 'hay fever, seasonal, rhinitis, fiebre del heno, rinitis',
  /** These matter to none that is prescribed here. */
  Eczema:
    'acne, rosacea, dandruff, bunion, flat feet, tennis elbow, back pain, knee pain, arthritis, scoliosis, insomnia, ' +
    'ADHD, PCOS, endometriosis, IBS, hemorrhoids, cavities, nearsighted, astigmatism, ' +
    'acné, caspa, juanete, pie plano, dolor de espalda, artritis, escoliosis, insomnio, hemorroides, caries, miopía, astigmatismo',
};

export const medicines: Record<string, string> = {
  Nitroglycerin:
    'nitroglycerine, nitro, nitrate, Nitrostat, isosorbide, Imdur, Isordil, amyl nitrite, poppers, ' +
    'nitrato, nitroglicerina, isosorbida',
  Warfarin:
    'blood thinner, anticoagulant, Coumadin, Jantoven, Eliquis, apixaban, Xarelto, rivaroxaban, Pradaxa, dabigatran, heparin, ' +
    'Lovenox, enoxaparin, Plavix, clopidogrel, Brilinta, baby aspirin, ' +
    'anticoagulante, warfarina, apixabán, rivaroxabán, heparina, aspirina infantil',
  Digoxin: 'Lanoxin, amiodarone, flecainide, ranolazine, digoxina, amiodarona',
  Hydrochlorothiazide:
    'HCTZ, water pill, diuretic, chlorthalidone, furosemide, Lasix, beta blocker, atenolol, propranolol, carvedilol, Coreg, ' +
    'bisoprolol, diltiazem, Cardizem, verapamil, nifedipine, clonidine, hydralazine, diurético, nifedipino, hidroclorotiazida, clortalidona, furosemida, clonidina',
  Valsartan:
    'ACE inhibitor, ARB, enalapril, Vasotec, ramipril, benazepril, captopril, quinapril, Diovan, Entresto, olmesartan, Benicar, irbesartan, ' +
    'candesartan, telmisartan, valsartán, olmesartán, irbesartán, candesartán, telmisartán',
  Spironolactone: 'Aldactone, potassium, lithium, potasio, espironolactona, litio',
  Rosuvastatin:
    'statin, Crestor, Zocor, simvastatin, Pravachol, pravastatin, rosuvastatina, simvastatina, pravastatina',
  Fluoxetine:
    'Prozac, antidepressant, SSRI, Lexapro, escitalopram, Celexa, citalopram, Paxil, paroxetine, Effexor, venlafaxine, Cymbalta, ' +
    'duloxetine, Pristiq, Wellbutrin, bupropion, trazodone, amitriptyline, mirtazapine, tramadol, phenelzine, Nardil, ' +
    'linezolid, St. John’s wort, antidepresivo, fluoxetina, paroxetina, venlafaxina, duloxetina, trazodona, amitriptilina, ' +
    'hierba de San Juan',
  Tamsulosin: 'Flomax, doxazosin, terazosin, alfuzosin, tamsulosina, doxazosina',
  Carbamazepine: 'Tegretol, phenytoin, Dilantin, topiramate, Topamax, carbamazepina, fenitoína, topiramato',
  Methotrexate: 'Trexall, metotrexato',
  Penicillin:
    'Augmentin, amoxicillin clavulanate, Pen VK, ampicillin, dicloxacillin, cephalexin, cefalexin, Keflex, cefdinir, cefuroxime, ' +
    'ceftriaxone, cephalosporin, ampicilina, cefalexina, cefalosporina',
  Aspirin: 'NSAID, naproxen, Aleve, diclofenac, meloxicam, celecoxib, Celebrex, aspirina, naproxeno, diclofenaco',
  Nitrofurantoin: 'Macrobid, Macrodantin, nitrofurantoína',
  Norethindrone: 'Errin, Camila, noretindrona',
  Sildenafil: 'Viagra, sildenafilo',
  Sumatriptan: 'Imitrex, sumatriptán',
  Tadalafil: 'Cialis, tadalafilo',
  /** These go with all that is prescribed here. */
  Loratadine:
    'Claritin, birth control, contraceptive, Allegra, fexofenadine, Flonase, fluticasone, Pepcid, famotidine, Tums, ' +
    'melatonin, probiotic, fish oil, cod liver oil, omega 3, calcium, magnesium, iron, zinc, folic acid, biotin, fiber, protein, ' +
    'anticonceptivo, loratadina, melatonina, aceite de pescado, calcio, magnesio, hierro, ácido fólico, fibra',
};

/** An allergy to one of these is none to a medicine. */
export const allergens: Record<string, string> = {
  Nuts:
    'food, tree nut, peanut, almond, cashew, walnut, pecan, pistachio, hazelnut, fish, salmon, tuna, shrimp, crab, lobster, ' +
    'seafood, wheat, gluten, soy, sesame, corn, egg, dairy, lactose, cheese, strawberry, strawberries, berries, banana, kiwi, mango, ' +
    'pineapple, avocado, apple, peach, cherry, cherries, melon, citrus, orange, lemon, tomato, carrot, celery, garlic, onion, ' +
    'mustard, cinnamon, chocolate, honey, ' +
    'comida, nuez, nueces, maní, cacahuate, almendra, pescado, salmón, atún, camarón, camarones, cangrejo, langosta, trigo, soya, ' +
    'ajonjolí, maíz, lácteos, lactosa, queso, fresa, plátano, piña, aguacate, manzana, durazno, cereza, melón, cítricos, naranja, ' +
    'limón, tomate, zanahoria, apio, ajo, cebolla, mostaza, canela, miel',
  Grass:
    'hay fever, seasonal, cat, dog, horse, pet, dander, ragweed, tree, mold, dust, wool, nickel, perfume, fragrance, bee, ' +
    'wasp, insect, mosquito, ants, bites, poison ivy, sun, gato, perro, caballo, mascota, caspa, pasto, césped, árbol, moho, polvo, ' +
    'lana, níquel, abeja, avispa, insecto, hormiga, hiedra venenosa, sol',
  'Sulfa drugs': 'sulfa, sulfonamide, Bactrim, Septra, sulfas',
  Codeine:
    'morphine, hydrocodone, Vicodin, oxycodone, azithromycin, erythromycin, doxycycline, Cipro, ' +
    'ciprofloxacin, iodine, contrast dye, codeína, morfina, azitromicina, eritromicina, doxiciclina, ciprofloxacino',
};
