import type { ServerMessage } from '#/wire/src/chat';
import { answerReports } from './answer-reports';
import { contextOfVisits, newChatReports, newMessageReports } from './chat-reports';
import { updateExtraData } from './extra-data';
import type { Report } from './report';
import { valueHandlerReports } from './value-handler-reports';

/** "press submit_pay", "funnel renew_rx_start {…}", or the new context alone. */
const brief = (reports: Report[]) =>
  reports.map((report) => {
    if (typeof report === 'string') return report;
    const properties = report.properties ? ` ${JSON.stringify(report.properties)}` : '';
    return `${report.event} ${report.target}${properties}`;
  });

const answer = (source: string, value?: unknown): ServerMessage<unknown> => ({
  type: 'answer',
  data: { value },
  question_info: { question_id: 'q1', question_source: source },
});

test.each([
  ['interview_onboarding.child_dob_input', '2019-01-01', ['buttonpress memberdob_done {"questionId":"q1"}']],
  ['interview_onboarding.child_dob_input', null, ['buttonpress memberdob_skip {"questionId":"q1"}']],
  ['interview_onboarding.child_generally_healthy', false, ['buttonpress generallyhealthy_confirm {"questionId":"q1"}']],
  [
    'interview_onboarding.intent',
    'tamsic_assessment',
    ['buttonpress intent_question_done {"answerValue":"tamsic_assessment"}', 'covid_onboarding'],
  ],
  ['interview_onboarding.family_mode_question', false, ['buttonpress pedsprompt_myself']],
  [
    'goals_of_care.goals_of_care_question',
    ['sleep', 'diet'],
    ['buttonpress pc_goals_continue {"answer":{"sleep":true,"diet":true}}'],
  ],
  ['post_zelkmd.satisfaction_question', 'poor', []],
  ['preshare.try_it', true, ['zelkmd']],
  ['INTENT_QUESTION', 'learn', ['buttonpress hd_intent_learn']],
  ['some.other_question', 'yes', []],
])('an answer to %s with %j', (source, value, reports) => {
  expect(brief(answerReports(answer(source, value)))).toEqual(reports);
});

test("an answer's own source counts before its question's, and without any nothing is said", () => {
  const own = { ...answer('preshare.try_it'), source: 'preshare.submit_to_zelkmd' };
  expect(brief(answerReports(own))).toEqual(['buttonpress submit_pay']);
  expect(answerReports({ type: 'answer' })).toEqual([]);
});

test.each([
  ['anamnestic', 'corona', ['chat', 'funnel assessment_start']],
  ['anamnestic', 'cough', ['chat', 'funnel interview_start {"symptomId":"cough"}']],
  ['care_team', undefined, []],
])('a new chat of type %s about %s', (type, subject, reports) => {
  expect(brief(newChatReports({ type, subject, visits: [] }))).toEqual(reports);
});

test.each([
  [['preshare', 'renew_rx'], 'zelkmd'],
  [['preshared', 'renew_rx'], 'renew_rx'],
  [['assessment', 'other'], 'chat'],
  [[], 'chat'],
])('visits of the types %j lead to the context %s', (types, context) => {
  expect(contextOfVisits(types.map((type) => ({ type })))).toBe(context);
});

test.each([
  ['virtual_doctor', 'info_card', ['funnel zelkmd_startstage_dialog', 'funnel zelkmd_case_submitted']],
  ['virtual_doctor', 'text', ['funnel zelkmd_case_submitted']],
  ['preshare.wait_for_zelkmd', 'text', ['funnel zelkmd_case_submitted']],
  [undefined, 'info_card', []],
])('a message from %s of type %s', (source, type, reports) => {
  expect(brief(newMessageReports({ source, type }))).toEqual(reports);
});

test.each([
  [{ data: 'plexaDisclaimer' }, ['zelkmd', 'buttonpress chat_with_doctor']],
  [{ data: 'offer' }, ['buttonpress intropage_cta {"ctaText":"Go on"}']],
  [{ type: 'open-link', data: { analyticsName: 'labs' } }, ['buttonpress labs']],
  [{ type: 'popup', data: { analyticsName: 'labs' } }, []],
  [undefined, []],
])('an option that opens %j', (valueHandler, reports) => {
  expect(brief(valueHandlerReports({ title: 'Go on', valueHandler }))).toEqual(reports);
});

test('a chat keeps its type, subject and record type while its replies tell of the visit alone', () => {
  const opened = updateExtraData(undefined, {
    chatId: 'a',
    chatType: 'anamnestic',
    subject: 'cough',
    visits: [{ id: 'v1', type: 'interview', subtype: 'first' }],
  });
  const replied = updateExtraData(opened, { chatId: 'a', visits: [{ id: 'v2', type: 'preshare' }] });
  expect(replied).toEqual({
    chatId: 'a',
    chatType: 'anamnestic',
    chatSubject: 'cough',
    caseRecordTypeId: 'uc',
    visitId: 'v2',
    visitType: 'preshare',
    visitSubtype: 'first',
  });
  expect(updateExtraData(replied, { chatId: 'b', chatType: 'intake' })).toEqual({ chatId: 'b', chatType: 'visit' });
});
