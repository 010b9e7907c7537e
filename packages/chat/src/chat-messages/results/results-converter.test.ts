/*
 * Feeds small messages to the two results converters and checks the cards, headings and screen
 * types that come out. The import without a name runs for its effect alone: the converters take
 * the names of conditions, such as Flu for `flu`, from the content service in the container.
 */
import '#/testing/src/app';
import type { ResultsMessage } from '#/wire/src/messages/results';
import { UICanvasTypes, UIFooterTypes } from '../../constants';
import { intakeResultsConverter, resultsConverter } from './results-converter';

const HEADER = { type: 'appString', value: 'IRRScreen.screenHeader' } as const;

/**
 * Reads the second screen message, since the converter puts the animation first and the bubble
 * after it. The check of the type also narrows it, so that `cards` can be read.
 */
function cardsOf(message: Partial<ResultsMessage>) {
  const [, bubble] = resultsConverter({ _id: 'm', type: 'results', ...message });
  return bubble?.type === UICanvasTypes.RESULTS ? bubble.cards : [];
}

test('a withdrawn condition is left out, and the others keep their own likelihoods', () => {
  const value = [
    { id: 'flu', prob: 0.6, change: 'removed' },
    { id: 'hives', prob: 0.3 },
    { id: 'stress', prob: 0.1 },
  ];
  // Flu is gone from the codes as well, and the ids count from 0 after the filtering: Hives
  // becomes `m-0W` although it was sent second.
  const allConditions = ['hives', 'stress'];
  const results = [
    { _id: 'm-0W', name: 'Hives', prob: 0.3, allConditions },
    { _id: 'm-1W', name: 'Stress', prob: 0.1, allConditions },
  ];
  expect(cardsOf({ data: { value } })).toMatchObject([{ data: { results } }]);
  expect(cardsOf({ cards: [{ type: 'conditions', data: { value } }] })).toMatchObject([{ data: { results } }]);
});

test('cards of unknown types give way to the message’s own conditions', () => {
  // `Object()` returns `any`, which lets a type through that the wire types do not know.
  const cards = [Object({ type: 'hologram' })];
  expect(cardsOf({ cards, variables: { age: 30 }, data: { value: [{ id: 'flu' }], plm: 4 } })).toMatchObject([
    { title: { ...HEADER, variables: { age: 30, plm: '< 10' } }, data: { results: [{ name: 'Flu' }] } },
  ]);
});

test.each([null, { type: 'conditions' }, { type: 'score' }, { type: 'image', data: { value: null } }])(
  'the card %j is left out, and the others stay',
  (broken) => {
    // The round trip through JSON drops the static type, so that broken cards can stand in the
    // list.
    const cards = [JSON.parse(JSON.stringify(broken)), { type: 'text_with_cta', data: { text: 'Rest' } }];
    expect(cardsOf({ cards })).toMatchObject([{ data: { text: 'Rest' } }]);
  },
);

test('without a number of people there is no heading that names one', () => {
  expect(cardsOf({ cards: [{ type: 'conditions', header: '', data: {} }] })[0]?.title).toBeUndefined();
  expect(cardsOf({ data: { value: [{ id: 'flu' }] } })[0]?.title).toBeUndefined();
});

// The number 1500 is added to the variables of a heading that is the app's own string, beside its
// `age`; other wordings pass unchanged.
test.each([
  [undefined, { ...HEADER, variables: { plm: '1,500' } }],
  [
    { ...HEADER, variables: { age: 3 } },
    { ...HEADER, variables: { age: 3, plm: '1,500' } },
  ],
  [{ type: 'text', value: 'Other' } as const, { type: 'text', value: 'Other' }],
  ['Plain', 'Plain'],
])('the heading %j', (header, title) => {
  expect(cardsOf({ cards: [{ type: 'conditions', header, data: { plm: 1500 } }] })[0]?.title).toEqual(title);
});

// An empty list of offers counts as none, so no footer follows.
test.each([
  [undefined, []],
  [{ post_results_cta: [] }, []],
  [{ post_results_cta: [{ value: 'visit', display: 'Visit' }] }, [UIFooterTypes.ZelkMD_PROMO]],
])('with the offers %j', (ctaData, footer) => {
  const types = (convert: typeof resultsConverter) => convert({ type: 'results', ctaData }).map(({ type }) => type);
  expect(types(resultsConverter)).toEqual([UICanvasTypes.RESULTS_ANIMATION, UICanvasTypes.RESULTS, ...footer]);
  expect(types(intakeResultsConverter)).toEqual([UICanvasTypes.INTAKE_RESULTS, ...footer]);
});
