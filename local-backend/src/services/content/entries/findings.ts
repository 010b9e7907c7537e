import { attributes, symptoms, textOf, type Value } from '../../../catalogue/findings';
import { entryForAllAges, linkTo } from '../content-entry';
import type { Glyph } from '../glyphs';

const pictureOf = (glyph: Glyph) => linkTo('Asset', `finding_${glyph}`);
const illustrationOf = (value: Value) => (typeof value === 'string' ? undefined : pictureOf(value.glyph));

const symptomEntries = Object.entries(symptoms).flatMap(([code, symptom]) => {
  const { name, prompt, childPrompt = prompt, glyph, guided, answers = {} } = symptom;
  const fields = given({
    name,
    svgImage2: pictureOf(glyph),
    detailed_description: symptom.description,
    optionDisplayValue: symptom.heading,
    guidedPrompt: guided?.prompt,
    guidedSvgImage: guided && linkTo('Asset', guided.picture),
  });
  return [
    ...entryForAllAges('symptom', code, { ...fields, prompt }, { prompt: childPrompt }),
    ...Object.entries(answers).flatMap(([answer, value]) =>
      entryForAllAges(
        'symptomAnswerOverride',
        `${code}.${answer}`,
        given({
          optionDisplayValue: textOf(value),
          answerDisplayValue: textOf(value),
          optionIllustration: illustrationOf(value),
        }),
      ),
    ),
  ];
});

const attributeEntries = Object.entries(attributes).flatMap(([code, { prompt, childPrompt = prompt, values }]) => [
  ...entryForAllAges('attribute', code, { prompt, returnPrompt: prompt }, { prompt: childPrompt }),
  ...Object.entries(values).flatMap(([valueCode, value], order) =>
    entryForAllAges(
      'attributeValue',
      valueCode,
      given({ displayValue: textOf(value), order, svgImage: illustrationOf(value) }),
    ),
  ),
]);

/** The symptoms and attributes that interviews ask about, with their answers and values. */
export const findingEntries = [...symptomEntries, ...attributeEntries];

function given(fields: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));
}
