import { type ChatStartRecord, SERVER_ID, type ServerMessage } from '#/wire/src/chat';
import type { DatasourceReply } from '../chat-datasource';

// What the demo says, which nothing in the app opens yet.

export interface Demo {
  /** Sets its messages' ids apart from another demo's. */
  id: string;
  title: string;
  closing: string;
}

const SUBJECT = '86';
const CONTEXT = {
  is_child: false,
  main_member_gender: 'female',
  gender: 'female',
  locale: 'en-US',
  body_type: 'adult',
};

export function demoStart({ id, title }: Demo): ChatStartRecord {
  const messages = [
    text('Hello!'),
    text('This conversation is played from memory.'),
    text('Nothing that you answer leaves this phone.'),
    { type: 'question', subtype: 'button', data: { options: [{ value: true, display: 'Start' }] } },
  ];
  return {
    id: 'demo-chat',
    chief_case_id: 'demo-case',
    type: 'anamnestic',
    subject: SUBJECT,
    reported_symptoms: [SUBJECT],
    zelkmd_status: 'none',
    shared_to_doctor: false,
    chat_header: { plm_text: title, age: 34, description: 'chat.plm.explain', gender: 'female' },
    chat_header_title: {
      type: 'appString',
      value: 'common.variable.chief_complaint',
      variables: { chief_complaint: title },
    },
    show_zelk5c_footer: false,
    current_stage: 'complaint',
    plm: 1200,
    visits: [{ type: 'complaint', completion: 0, messages: numbered(`${id}-start`, messages) }],
  };
}

/** The engine drops a message whose id it knows, so the ids hold the number of the answer that they follow. */
export function demoReplies({ id, title, closing }: Demo, answers: number): DatasourceReply[] {
  const options = [
    { value: true, title: 'Yes' },
    { value: false, title: 'No' },
  ];
  const symptom = {
    type: 'symptom',
    data: { [SUBJECT]: null },
    contentful: { name: 'Headache', prompt: 'Do you have a headache?', options },
  };
  const anotherSymptom = {
    type: 'text',
    source: 'EXTRA_SYMPTOM_YES_NO',
    data: { text: { type: 'appString', value: 'chat.secondsymptom.yesnoquestion' } },
  };
  const reply = (...messages: ServerMessage[]): DatasourceReply => ({
    next_messages: numbered(`${id}-reply-${answers}`, messages),
    visit: { type: 'complaint' },
    contentful: { title, subtitle: 'Played from memory' },
    current_stage: 'question',
  });
  return [
    reply(symptom),
    reply(anotherSymptom, { type: 'question', subtype: 'yes-no', data: {} }),
    { ...reply(text(closing)), isLastResponse: true },
  ];
}

function text(words: string): ServerMessage {
  return { type: 'text', contentful: { text: words } };
}

function numbered(prefix: string, messages: ServerMessage[]): ServerMessage[] {
  return messages.map((message, index) => ({
    _id: `${prefix}-${index}`,
    sender_id: SERVER_ID,
    context: CONTEXT,
    ...message,
  }));
}
