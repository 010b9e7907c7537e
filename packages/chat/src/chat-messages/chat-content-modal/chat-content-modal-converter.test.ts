import type { ChatContentModalData } from '#/wire/src/messages/chat-content-modal';
import { chatContentModalConverter } from './chat-content-modal-converter';

const convert = (subtype: string | undefined, data?: ChatContentModalData) =>
  chatContentModalConverter({ type: 'chat_content_modal', subtype, data });

afterEach(() => jest.restoreAllMocks());

test.each([undefined, 'intro_screen', 'assessment-webflow', 'introScreen'])(
  'the subtype %s opens nothing',
  (subtype) => {
    expect(convert(subtype)).toEqual([]);
  },
);

test.each([
  [999, true],
  [1000, false],
  [null, false],
  [undefined, false],
])('at 1000, an assessment that is open from %s may be taken: %s', (from, enableAssessment) => {
  jest.spyOn(Date, 'now').mockReturnValue(1000);
  expect(convert('assessment_rejected', { enable_assessment_date: from })).toMatchObject([
    { data: { enableAssessment } },
  ]);
});

test.each([{ code: 'done' }, { type: 'page' }, { code: '', type: 'page' }])('%j names no content', (contentData) => {
  expect(convert('success-screen', { contentData })).toMatchObject([{ contentData: undefined }]);
});
