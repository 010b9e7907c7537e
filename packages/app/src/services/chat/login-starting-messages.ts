import { CaseZelkMdStatus, SERVER_ID } from '#/wire/src/chat';

const message = {
  semanticContext: '49035419779711475774014555790188e-05',
  sender_id: SERVER_ID,
  source: 'interview_onboarding.welcome_existing',
  timestamp: 1565704111438.5012,
};

/** The chat in which a partner's member logs in again, in the form that the server gives chats: nobody is signed in yet. */
export const loginStartingMessages = {
  zelkmd_status: CaseZelkMdStatus.NONE,
  plm: null,
  shared_to_doctor: false,
  subject: null,
  type: 'onboarding',
  visits: [
    {
      actions: { undo: false, init_pubnub: false },
      completed: false,
      completion: 0,
      id: '0',
      type: 'onboarding',
      messages: [
        {
          ...message,
          _id: '1',
          type: 'text',
          data: {
            highlighted: false,
            text: { type: 'longAppString', value: 'pellor.onboarding.you_back.anonymous' },
            title: null,
          },
        },
        {
          ...message,
          _id: '3',
          type: 'text',
          data: {
            highlighted: false,
            text: { type: 'appString', value: 'pellor.onboarding.secure_again' },
            title: null,
          },
        },
        {
          ...message,
          _id: '4',
          type: 'question',
          subtype: 'button',
          data: {
            options: [
              {
                controlDisplay: { type: 'appString', value: 'pellor.onboarding.enter_again' },
                shapeProps: { color: 'white' },
                valueHandler: {
                  type: 'pass-through-dialog',
                  data: 'pellorUpdatePhoneSignup',
                  metadata: { loginFlow: true },
                },
              },
            ],
          },
        },
      ],
    },
  ],
};
