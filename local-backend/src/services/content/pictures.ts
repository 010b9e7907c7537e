import { attributes, symptoms } from '../../catalogue/findings';
import { drawAdult, drawBellyPress, drawChild } from './body/draw-body';
import { type Glyph, glyphs } from './glyphs';

export interface Picture {
  width: number;
  height: number;
  svg: string;
}

const INK = '#1F5E7A';
const TINT = '#E3F0F4';
const WARM = '#F6C9A8';
const LEAVES = `<path d="M0 62C0 42 12 30 32 30c0 20-12 32-32 32z" fill="#C4DFE7"/>
  <path d="M0 40C-6 24 0 12 14 6c6 14 0 28-14 34z" fill="#D3E8EE"/><circle cx="28" cy="18" r="3" fill="${WARM}"/>`;

/** Vector pictures by file name without ending. The content's assets link to them. */
export const pictures: Record<string, Picture> = {
  sore_throat: icon('frown'),
  cough: icon('wind'),
  corona: icon('thermometer'),
  fever: icon('thermometer'),
  headache: icon('brain'),
  back_pain: icon('person-arms-spread'),
  stomach_pain: icon('utensils'),
  ear_pain: icon('ear'),
  rash: icon('hand'),
  dizziness: icon('tornado'),
  fatigue: icon('battery-low'),
  urinary_tract_infection: icon('droplets'),
  pink_eye: icon('eye'),
  toothache: icon('stethoscope'),
  seasonal_allergy: icon('flower'),
  high_blood_pressure: icon('heart-pulse'),
  type_2_diabetes: icon('syringe'),
  asthma: icon('wind'),
  anxiety: icon('cloud-lightning'),
  depression: icon('cloud-rain'),
  hypertension: icon('heart-pulse'),
  behavioral_health: icon('cloud-rain'),
  migraine: icon('brain'),
  medication_question: icon('pill'),
  prescription_refill: icon('pill'),
  lab_test: icon('droplets'),
  care_under_three: icon('baby'),
  other_issue: icon('message-circle-question-mark'),
  general_question: icon('message-circle-question-mark'),
  smoking: icon('cigarette'),
  surgery: icon('scissors'),
  care: icon('stethoscope'),
  child: icon('baby'),
  check_up: icon('calendar-heart'),
  empty_search: icon('search'),
  leaves_left: draw(40, 70, LEAVES),
  leaves_right: draw(40, 70, `<g transform="rotate(180 20 35)">${LEAVES}</g>`),
  triage_header: triageHeader(),
  assessment_card: assessmentScene(360, 120, ''),
  assessment_header: assessmentScene(390, 190, '<rect width="390" height="190" fill="#F1F8FA"/>'),
  primary_care_banner: primaryCareBanner(),
  visit_scene: scene('video'),
  payment_scene: scene('credit-card'),
  care_scene: scene('stethoscope'),
  check_up_scene: scene('calendar-heart'),
  check_up_card: cardScene('#EAF4FF', ['heart-pulse', 'calendar-heart', 'stethoscope']),
  question_card: cardScene('#FBF6EE', ['pill', 'message-circle-question-mark', 'thermometer']),
  sleep_card: cardScene('#EDF8F3', ['leaf', 'armchair', 'footprints']),
  flu_shot: icon('syringe'),
  body_front: draw(400, 400, drawAdult('front')),
  body_back: draw(400, 400, drawAdult('back')),
  upper_body_front: draw(400, 400, drawAdult('front', 'upper_body')),
  upper_body_back: draw(400, 400, drawAdult('back', 'upper_body')),
  lower_body_front: draw(400, 400, drawAdult('front', 'lower_body')),
  lower_body_back: draw(400, 400, drawAdult('back', 'lower_body')),
  belly_press: draw(290, 200, drawBellyPress()),
  care_small: draw(40, 40, `<circle cx="20" cy="20" r="20" fill="${TINT}"/>${place('stethoscope', 8, 8, 1)}`),
  ...Object.fromEntries(findingGlyphs().map((glyph) => [`finding_${glyph}`, icon(glyph)])),
  child_body_front: draw(400, 400, drawChild('front')),
  child_body_back: draw(400, 400, drawChild('back')),
};

function findingGlyphs(): Glyph[] {
  const answers = Object.values(symptoms).flatMap((symptom) => [symptom, ...Object.values(symptom.answers ?? {})]);
  const values = Object.values(attributes).flatMap((attribute) => Object.values(attribute.values));
  return [...answers, ...values].flatMap((finding) => (typeof finding === 'string' ? [] : [finding.glyph]));
}

/** A glyph on a calm round ground. */
function icon(glyph: Glyph): Picture {
  return draw(96, 96, `<circle cx="48" cy="48" r="48" fill="${TINT}"/>${place(glyph, 24, 24, 2)}`);
}

/** A glyph on a card before hills and a sun. */
function scene(glyph: Glyph): Picture {
  return draw(
    280,
    200,
    `<circle cx="214" cy="58" r="30" fill="${WARM}"/>
     <path d="M0 150c50-46 96-46 140-12s92 30 140-6v68H0z" fill="${TINT}"/>
     <path d="M0 176c60-30 110-22 160-6s84 10 120-4v34H0z" fill="#C4DFE7"/>
     <rect x="92" y="46" width="96" height="112" rx="18" fill="#fff" stroke="${INK}" stroke-width="3"/>
     ${place(glyph, 110, 66, 2.5)}
     <path d="M112 142h56" stroke="${WARM}" stroke-width="6" stroke-linecap="round"/>`,
  );
}

/** The app writes a title over its lower left. */
function triageHeader(): Picture {
  const bubble = (glyph: Glyph, x: number, y: number, radius: number) =>
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff"/>${place(glyph, x - radius / 2, y - radius / 2, radius / 24)}`;
  return draw(
    390,
    273,
    `<rect width="390" height="273" fill="#F1F8FA"/><circle cx="268" cy="78" r="40" fill="${WARM}"/>
     <path d="M0 176c70-56 134-56 195-16s128 36 195-8v121H0z" fill="${TINT}"/>
     <path d="M0 200c84-30 154-22 223-4s117 10 167-6v83H0z" fill="#D3E8EE"/>
     ${bubble('thermometer', 84, 118, 32)}${bubble('stethoscope', 195, 104, 52)}${bubble('pill', 304, 138, 32)}`,
  );
}

/** Hills along the lower edge. The app writes over what lies above them. */
function assessmentScene(width: number, height: number, sky: string): Picture {
  const disc = (glyph: Glyph, x: number, y: number, radius: number) =>
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" stroke="${INK}" stroke-width="2"/>
     ${place(glyph, x - radius / 2, y - radius / 2, radius / 24)}`;
  return draw(
    width,
    height,
    `${sky}<g transform="translate(${(width - 390) / 2} ${height - 120})"><circle cx="300" cy="48" r="26" fill="${WARM}"/>
     <path d="M0 70c70-46 134-46 195-12s128 26 195-8v70H0z" fill="${TINT}"/>
     <path d="M0 96c84-30 154-22 223-4s117 10 167-6v34H0z" fill="#C4DFE7"/>
     ${disc('thermometer', 124, 70, 24)}${disc('armchair', 195, 56, 36)}${disc('droplet', 266, 74, 24)}</g>`,
  );
}

/** Fills a content card. The app writes over its upper half. */
function cardScene(sky: string, [left, middle, right]: [Glyph, Glyph, Glyph]): Picture {
  const bubble = (glyph: Glyph, x: number, y: number, radius: number) =>
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff"/>${place(glyph, x - radius / 2, y - radius / 2, radius / 24)}`;
  return draw(
    315,
    368,
    `<rect width="315" height="368" fill="${sky}"/><circle cx="222" cy="256" r="28" fill="${WARM}"/>
     <path d="M0 300c56-44 108-44 158-12s103 28 157-6v86H0z" fill="#D3E8EE"/>
     <path d="M0 334c68-26 124-20 180-4s95 8 135-6v44H0z" fill="#C4DFE7"/>
     ${bubble(left, 64, 300, 27)}${bubble(middle, 158, 286, 46)}${bubble(right, 252, 310, 27)}`,
  );
}

/** The header's scene, cut down to a strip. */
function primaryCareBanner(): Picture {
  const shapes = triageHeader().svg.replace(/<\/?svg[^>]*>/g, '');
  return draw(343, 140, `<g transform="scale(0.88) translate(0 -30)">${shapes}</g>`);
}

function place(glyph: Glyph, x: number, y: number, scale: number): string {
  return `<g transform="translate(${x} ${y}) scale(${scale})" fill="none" stroke="${INK}" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${glyphs[glyph]}</g>`;
}

function draw(width: number, height: number, shapes: string): Picture {
  const box = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  const namespaces = `xmlns="http://www.w3.org/2000/svg" xmlns:redurivore="urn:redurivore:body-pictures"`;
  return { width, height, svg: `<svg ${namespaces} ${box}>${shapes}</svg>` };
}
