/*
 * Drives the identity check through whole rendered routes, with a fake inquiry in place of the
 * vendor's and a test backend that holds the verdict. The first group covers the registration,
 * where polling runs on a faked clock; the second covers the medical history flow, which reports
 * its result through `onDone`. The tests judge by the requests sent, the screen shown and the
 * calls of the two shared mocks.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeIdentityInquiry } from '#/platform/src/identity-inquiry/fake';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import type { IdentityVerification } from '#/wire/src/accounts';

const CHAT = 'chat-of-ben';
const VERDICT = 'GET /accounts/verification/persona';

const onDone = jest.fn();
const onCancel = jest.fn();

beforeEach(async () => {
  // The mocks are shared by all tests here, so their calls are wiped first; the assertions compare
  // complete call lists.
  jest.clearAllMocks();
  configuration.set('PARTNER_TYPE', 'pravel');
  await logIn('ben');
});

/**
 * Sets the verdict that the backend gives from now on. The names are defaults, which a test can
 * override because its own fields are spread last.
 */
const decides = (verification: IdentityVerification) =>
  backend.control('PUT /people/ben/verification', { firstName: 'Ben', lastName: 'Okafor', ...verification });
/**
 * Lists the step names of each PATCH to the flow in the order sent. Repeats are kept, so a step
 * that was sent twice shows up twice.
 */
const steps = (flow: string) =>
  backend.requests(`PATCH /flow-manager/flow/${flow}/*`).flatMap(({ body }) => Object.keys(Object(body).steps));
/**
 * Needs the faked clock, so it is called only after `showsDocument`.
 */
const later = (milliseconds: number) => settle(() => jest.advanceTimersByTime(milliseconds));
const isOpen = (route: string) => NavService.getRouteNameFromCurrentRouteAtFirstIndex() === route;

describe('in the registration', () => {
  async function showsDocument(): Promise<void> {
    await renderRoute(Routes.PreVisitPrep, { chatId: CHAT, onDone, onCancel });
    await press(await screen.findByText('Continue'));
    // The clock is faked before the inquiry completes, because that is what leads to the polling,
    // whose pauses the tests then step through by hand.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
    await settle(() => fakeIdentityInquiry.started[0]?.onComplete());
  }
  // Gives the next test's login and first render a real clock again.
  afterEach(() => jest.useRealTimers());

  // The first question and the one after 5 seconds find no verdict; the one after 10 seconds does.
  // The last pause would reveal a question or a step too many.
  test('a verdict that comes late completes both steps once', async () => {
    await showsDocument();
    await later(5000);
    await decides({ selfieCheckPassed: true });
    await later(5000);
    await later(5000);
    expect(steps('intake')).toEqual(['verify-email', 'government-id', 'government-id', 'selfie']);
    expect(screen.getByDisplayValue('Okafor')).toBeOnTheScreen();
    expect(fakeIdentityInquiry.started).toMatchObject([
      { template: 'local-selfie-and-id', environment: 'production', referenceId: 'ben', fields: { chatId: CHAT } },
    ]);
  });

  test('without a verdict after four questions, only support can help', async () => {
    await showsDocument();
    // The first question has already been sent by now, so it is part of this count and not of the
    // difference below.
    const asked = backend.requests(VERDICT).length;
    for (let pause = 0; pause < 5; pause += 1) await later(5000);
    // Four questions in all, less the one counted before, make three, sent after 5, 10 and 15
    // seconds. The fourth sets no timer, so the remaining two pauses add nothing.
    expect(backend.requests(VERDICT).length - asked).toBe(3);
    screen.getByText('Contact Support to continue');
    expect(steps('intake')).not.toContain('selfie');
  });

  // Coming back starts the questions afresh. The first still finds nothing, the one 5 seconds
  // later finds the verdict, and the count of one shows that no second inquiry was started.
  test('whoever leaves before the verdict waits for it again, and shows nothing twice', async () => {
    await showsDocument();
    await press(screen.getByLabelText('Close'));
    await settle(() => NavService.navigate(Routes.PreVisitPrep, { chatId: CHAT, onDone, onCancel }));
    await decides({ selfieCheckPassed: true });
    await later(5000);
    expect([screen.getByDisplayValue('Okafor'), fakeIdentityInquiry.started.length]).toEqual([expect.anything(), 1]);
  });

  test('a verdict that nobody waited for any more counts for whoever comes back', async () => {
    await showsDocument();
    // Uses up all four questions, so nobody is asking when the verdict arrives. The first question
    // after the return finds it, with no pause to step through.
    for (let pause = 0; pause < 4; pause += 1) await later(5000);
    await press(screen.getByLabelText('Close'));
    await decides({ selfieCheckPassed: true });
    await settle(() => NavService.navigate(Routes.PreVisitPrep, { chatId: CHAT, onDone, onCancel }));
    expect([screen.getByDisplayValue('Okafor'), fakeIdentityInquiry.started.length]).toEqual([expect.anything(), 1]);
  });

  test('a verdict leads nobody back who has closed the registration', async () => {
    await showsDocument();
    await decides({ selfieCheckPassed: true });
    // Holds the answer back so that the screen is closed while the question is under way. Clearing
    // the timer cannot recall it; the polling screen has to ignore the answer when it is released.
    const release = backend.hold(VERDICT);
    await later(5000);
    await press(screen.getByLabelText('Close'));
    await release();
    expect([steps('intake').includes('selfie'), onCancel.mock.calls.length]).toEqual([false, 1]);
    expect(isOpen(Routes.PreVisitPrep)).toBe(false);
  });
});

describe('before records are fetched', () => {
  const open = () => renderRoute(Routes.MedicalHistorySyncPrep, { chatId: CHAT, onDone, onCancel });

  // Each row gives a name, the way the inquiry ends, and the arguments expected in the one call of
  // `onDone`. Leaving and breaking off differ in the first argument only.
  test.each([
    ['that is left', () => fakeIdentityInquiry.started[0]?.onCancel(), [false, false]],
    ['that breaks off', () => fakeIdentityInquiry.started[0]?.onError({ message: 'no camera' }), [true, false]],
  ])('a check %s confirms nobody', async (_, end, results) => {
    await open();
    await settle(end);
    expect([onDone.mock.calls, isOpen(Routes.MedicalHistorySyncPrep)]).toEqual([[results], false]);
  });

  test('a failed check still counts as failed when it is opened again', async () => {
    await decides({ selfieCheckPassed: false });
    await open();
    await settle(() => fakeIdentityInquiry.started[0]?.onComplete());
    expect(onDone.mock.calls).toEqual([[true, false]]);
    // The backend still holds the failed verdict, so opening the flow again reports the same
    // result a second time without starting another inquiry.
    await settle(() => NavService.navigate(Routes.MedicalHistorySyncPrep, { chatId: CHAT, onDone, onCancel }));
    expect([onDone.mock.calls, fakeIdentityInquiry.started.length]).toEqual([
      [
        [true, false],
        [true, false],
      ],
      1,
    ]);
  });

  test('a birth date keeps its day on the way to the hospital, and no number gets into a log', async () => {
    const address = { street1: '1 A St', city: 'Boston', subdivision: 'massachusetts', postalCode: '02110' };
    // Midnight UTC is still the evening of the 22nd in Boston, so reading this as a local time
    // would send the wrong day. The request must carry 1979-11-23, and the state as MA.
    await decides({ selfieCheckPassed: true, birthdate: '1979-11-23T00:00:00Z', address });
    // Makes linking fail, so that an error path runs after the number was typed in. The reported
    // errors are then searched for its last digits and the surname.
    backend.fail('POST /accounts/user/*/link-external', 500);
    await open();
    await screen.findByDisplayValue('Ben');
    fireEvent.changeText(screen.getByLabelText(/^Social Security Number/), '123-45-6789');
    await press(screen.getByText('Continue'));
    expect(backend.requests('PATCH /patient/patient/v1').at(-1)?.body).toMatchObject({
      personBirthdate: '1979-11-23',
      lastName: 'Okafor',
      personMailingState: 'MA',
    });
    // The verdict was there before the flow opened, hence no inquiry was started.
    expect([onDone.mock.calls, fakeIdentityInquiry.started]).toEqual([[[true, undefined]], []]);
    expect(JSON.stringify(reportedErrors())).not.toMatch(/6789|Okafor/);
  });
});
