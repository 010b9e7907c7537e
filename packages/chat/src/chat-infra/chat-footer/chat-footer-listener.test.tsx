import { NavService } from '#/navigation/src/nav-service';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { settleOnce } from '#/utils/src/async/settle-once';
import type { FooterPayload } from '#/wire/src/chat';
import { UIFooterTypes } from '../../constants';
import { openChat } from '../../test/open-chat';
import { ChatFooterListener } from './chat-footer-listener';
import { ChatFooterListenerV2 } from './chat-footer-listener-v2';

const FORMS = {
  classic: {
    fetch: 'POST /main/api/v2/chats/*/zelkmd_footer/refresh',
    act: 'POST /main/api/v2/chats/*/zelkmd_footer/action',
  },
  core: { fetch: 'GET /main/api/v2/footer', act: 'POST /main/api/v2/chats/*/zelkmd_footer/action' },
  second: { fetch: 'GET /main/api/v2/zelkmd_footer', act: 'PATCH /main/api/v2/zelkmd_footer/action' },
};
type Form = keyof typeof FORMS;
const ALL: Form[] = ['classic', 'core', 'second'];

const text = { type: 'text', value: 'Hello' } as const;
const TEXT_BOX: FooterPayload = { footer_input: {} };
const MENU: FooterPayload = { state: 'triage_menu', triage_menu: {} };

beforeEach(async () => {
  await logIn('ana');
  await backend.control('POST /clock/stop');
});

async function listen(form: Form, chatId = 'chat-clinician-active') {
  const { engine } = await openChat({ chatId });
  const footer =
    form === 'second'
      ? new ChatFooterListenerV2(engine, { key: 'chat' })
      : new ChatFooterListener(engine, { key: 'chat', useCoreChatComponent: form === 'core' });
  engine.addListener(footer);
  const serve = (body: FooterPayload, times = 1) => backend.fail(FORMS[form].fetch, 200, { body, times });
  const refresh = (payload: FooterPayload) => {
    serve(payload);
    return settle(() => footer.clinician.refresh());
  };
  return { footer, serve, refresh, shown: () => footer.footerMessage?.subtype };
}

test.each<[FooterPayload, classic?: string, core?: string, second?: string]>([
  [TEXT_BOX, 'zelkmd', 'zelkmd', 'zelkmd'],
  [{ banner: { type: 'no_input', text } }, 'zelkmd', 'zelkmd', 'zelkmd'],
  [{ state: 'default' }, 'zelkmd', undefined, undefined],
  [{ state: 'hide', footer_input: {} }, undefined, undefined, 'zelkmd'],
  [MENU, 'zelkmd_buttons', 'zelkmd_buttons', 'zelkmd_buttons'],
  [{ triage_menu: {} }, 'zelkmd', 'zelkmd_buttons', 'zelkmd_buttons'],
  [{ triage_menu: { buttons: [{ identifier: 'a', type: 'action', text }] } }, 'zelkmd', 'overlay', 'zelkmd_buttons'],
])('the payload %j shows %s, %s in the core form and %s in the second', async (payload, ...expected) => {
  const areas = [];
  for (const form of ALL) {
    const { refresh, shown } = await listen(form);
    await refresh(payload);
    areas.push(shown());
  }
  expect(areas).toEqual(expected);
});

describe.each(ALL)('the %s form', (form) => {
  test('lets the newest refresh win, and keeps its footer when one fails', async () => {
    const { footer, refresh, shown } = await listen(form);
    const release = backend.hold(FORMS[form].fetch, { times: 1 });
    await refresh(TEXT_BOX);
    await refresh(MENU);
    await release();
    backend.fail(FORMS[form].fetch);
    await settle(() => footer.clinician.refresh());
    expect(shown()).toBe('zelkmd_buttons');
  });

  test('shows what an action brings, also when an older refresh arrives after it', async () => {
    const { footer, refresh, shown } = await listen(form, 'chat-closed');
    const release = backend.hold(FORMS[form].fetch, { times: 1 });
    await refresh(MENU);
    await settle(() => footer.clinician.postAction({ key: 'leave_message' }));
    await release();
    expect(shown()).toBe('zelkmd');
  });

  test('opens one checkout however often the payment is asked for, and none in the core form', async () => {
    const paid = settleOnce<void>();
    const onPaymentRequest = jest.fn(() => paid.promise);
    Container.registerProvider(Ids.PaymentHandlerProvider, () => ({ onPaymentRequest }));
    const { refresh } = await listen(form);
    const payload = { ...TEXT_BOX, require_payment: { key: 'paid', products: [{ id: 'visit' }] } };
    await refresh(payload);
    await refresh(payload);
    expect(backend.requests(FORMS[form].act)).toEqual([]);
    await settle(paid.resolve);
    const times = form === 'core' ? 0 : 1;
    expect(onPaymentRequest).toHaveBeenCalledTimes(times);
    expect(backend.requests(FORMS[form].act)).toHaveLength(times);
  });
});

test('a clinician’s question leaves the text box where it is, before and after its answer', async () => {
  const { engine, footer } = await openChat({ chatId: 'chat-clinician-active' });
  const messages = [{ type: 'question', subtype: 'yes-no', data: {} }];
  await backend.control('POST /chats/chat-clinician-active/messages', { messages });
  expect(footer.footerMessage?.subtype).toBe('zelkmd');
  const question = engine.getOpenMessages().at(-1);
  await settle(() => engine.onAnswer(question?._id, { type: 'answer', data: { value: true, display: 'Yes' } }));
  expect([engine.getOpenMessages().includes(question!), footer.footerMessage?.subtype]).toEqual([false, 'zelkmd']);
});

test('a partner’s follow-up that is due leads to the calendar of its case', async () => {
  fakeConfiguration.switchEdition('wendril');
  const { footer } = await listen('core', 'chat-closed');
  await settle(() => footer.clinician.refresh());
  const navigate = jest.spyOn(NavService, 'navigate').mockImplementation(() => {});
  footer.clinician.visit.choose();
  expect(navigate.mock.lastCall).toEqual([
    Routes.ScheduleAppointmentV2,
    expect.objectContaining({ caseId: 'case-closed', memberId: 'ana-member' }),
  ]);
  navigate.mockRestore();
});

test('a server that has no footer ready is asked twice more, and then whenever the member wants', async () => {
  const { footer, serve, shown } = await listen('core');
  serve({ should_retry_request: true }, 2);
  await settle(() => footer.clinician.refresh());
  expect(shown()).toBe('zelkmd');

  serve({ should_retry_request: true }, 3);
  await settle(() => footer.clinician.refresh());
  const message = footer.footerMessage;
  if (message?.type !== UIFooterTypes.LOADING_REFRESH) throw new Error('No refresh is offered');
  await settle(message.onRefresh);
  expect(shown()).toBe('zelkmd');
});

test.each([
  ['core', 500],
  ['core', 200],
  ['second', 500],
  ['second', 200],
] as const)(
  'a footer that never came in the %s form, which was answered with %i, can be asked for again',
  async (form, status) => {
    const { footer, shown, serve } = await listen(form);
    const mend = backend.fail(FORMS[form].fetch, status, { body: '' });
    await settle(() => footer.clinician.setFooterMessage(undefined));
    await settle(() => footer.clinician.refresh(true));
    const message = footer.footerMessage;
    if (message?.type !== UIFooterTypes.LOADING_REFRESH) throw new Error('No refresh is offered');
    mend();
    serve(TEXT_BOX);
    await settle(message.onRefresh);
    expect(shown()).toBe('zelkmd');
  },
);
