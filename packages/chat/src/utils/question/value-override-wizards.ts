import { openBloodPressureSheet } from '#/common-components/src/blood-pressure/open-blood-pressure-sheet';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { ImageWizardOptions } from '#/services/src/contracts/image-wizard';
import { Ids } from '#/services/src/ids';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES, Routes } from '#/services/src/routes';
import { schedule } from '#/utils/src/async/schedule';
import { fieldsOf } from '#/utils/src/fields-of';
import { getIdentifiers, hasEpicId } from '#/utils/src/flow-manager/identifiers';
import { getTextAbout } from '#/utils/src/members/get-peds-key-if-needed';
import type { ConsentRequest, OverrideRequest } from '#/wire/src/messages/question';
import type { LaunchOptions } from './launch-options';

/** Its fields go into the answer, and its `value` takes the place of the option's. */
export type Override = Record<string, unknown>;

type Wizard = (data: OverrideRequest, options: LaunchOptions) => Promise<Override | undefined>;

export const valueOverrideWizards: Record<string, Wizard> = {
  'chat-image-upload': () => takePhoto({ prescriptionPhotoTake: true }),

  'open-camera': ({ picturePrefix }) =>
    takePhoto({ cameraSide: 'front', picturePrefix, showPhotoReviewComponent: true, onClosePress: wayBackToChat() }),

  'open-gallery': ({ picturePrefix }) => takePhoto({ type: 'gallery', picturePrefix }),

  // The form saves the readings itself; they are no part of the answer.
  'open-blood-pressure': async ({ value }, { memberId, caseId, askedBy }) => {
    await openBloodPressureSheet({ allFieldsOptional: true, memberId, caseId, askedBy });
    return { value };
  },

  'prescription-info-screen': async () => ({
    value: await ask((answer) => NavService.navigate(Routes.PrescriptionInfo, answer)),
  }),

  'prescription-checkout-screen': async ({ prescriptions, product, offer_item, skip_payments }) => {
    const order = { prescriptions, product, checkoutItem: offer_item, skipPayments: skip_payments };
    return { value: await ask((answer) => NavService.navigate(Routes.PrescriptionCheckout, { ...order, ...answer })) };
  },

  'pharmacy-picker': async ({ skipSetDefault }) => {
    const returnToChat = wayBackToChat();
    const value = await ask((answer) => NavService.navigate(Routes.PharmacyPicker, { skipSetDefault, ...answer }));
    returnToChat();
    const { StoreName: display } = fieldsOf(value);
    return display ? { value, display } : { value };
  },

  'open-consent': async (data, { memberId }) => {
    const agreements = await askForConsent(data, memberId);
    return { agreements, display: getTextAbout(memberId, 'common.accepted', 'Accepted') };
  },

  'open-scheduler': async (
    { patientState, sfCaseId, visitReasons, caseId, medicalChatIntentId },
    { chatId, memberId },
  ) => {
    const visit = { patientState, sfCaseId, visitReasons, caseId, medicalChatIntentId, chatId, memberId };
    const visited = await launchScreen<{ chatId?: string } | undefined>(
      ({ resolve }) =>
        NavService.navigate(Routes.ScheduleAppointmentV2, {
          ...visit,
          onDone: resolve,
          // A visit that is booked answers the question, too.
          onCancel: ({ isBooked }) => isBooked && resolve(undefined),
        }),
      CANCELED,
    );
    // After the scheduler's own navigation.
    schedule(() => {
      NavService.navigate(Routes.ChatsTab);
      NavService.navigate(Routes.AppChat, { chatId: visited?.chatId ?? chatId });
    });
    return { value: null };
  },

  // After the answer, which a closed chat would not take.
  'close-chat': async () => void schedule(() => NavService.back()),

  'launch-medical-history-sync': async (_data, { chatId, memberId }) => {
    if (hasEpicId(await getIdentifiers())) return { value: true, skipped: true, persona_result: true };
    return launchScreen<Override>(({ resolve, reject }) => {
      NavService.navigate(Routes.MedicalHistorySyncPrep, {
        screen: MEDICAL_HISTORY_SYNC_PREP_ROUTES.GOVERNMENT_ID,
        chatId,
        memberId,
        onDone: (value, personaResult = true) => resolve({ value, persona_result: personaResult, skipped: false }),
        onCancel: () => reject(new Error(CANCELED)),
      });
    }, CANCELED);
  },
};

const CANCELED = 'canceled wizard';

/** Nothing for a subtype that needs no screen; rejects when the member backs out. */
export async function launchValueOverrideWizard(
  data: OverrideRequest,
  options: LaunchOptions,
): Promise<Override | undefined> {
  const { subtype = '' } = data;
  return Object.hasOwn(valueOverrideWizards, subtype) ? valueOverrideWizards[subtype]?.(data, options) : undefined;
}

/** Resolves with the keys that the member ticked, once the screen is closed. */
export async function askForConsent(asked: ConsentRequest, memberId: string | undefined): Promise<string[]> {
  return launchScreen<string[]>(({ resolve }) => {
    const onDone = (agreements: string[]) => {
      resolve(agreements);
      NavService.back();
    };
    NavService.navigate(Routes.QuestionConsent, { ...asked, memberId, onDone });
  }, CANCELED);
}

function ask(open: (answer: { onDone: (result?: unknown) => void; onCancel: () => void }) => void): Promise<unknown> {
  return launchScreen<unknown>(
    ({ resolve, reject }) => open({ onDone: resolve, onCancel: () => reject(new Error(CANCELED)) }),
    CANCELED,
  );
}

/** Closes whatever is opened from now on. A chat stands on one of several routes, so no name leads back to it. */
function wayBackToChat(): () => void {
  const countScreens = () => NavService.getState()?.routes.length ?? 0;
  const upToChat = countScreens();
  return () => {
    for (let above = countScreens() - upToChat; above > 0; above -= 1) NavService.dismissStack();
  };
}

/** A photo that is on its way when a link closes the wizard is the answer all the same. */
async function takePhoto(options: ImageWizardOptions): Promise<Override> {
  let onItsWay: Promise<Override | undefined> | undefined;
  try {
    return await launchScreen<Override>(({ resolve, reject }) => {
      Container.getInstance(Ids.ImageWizard).wizardCallback({
        ...options,
        onDone: ({ signedUrl }) => resolve({ signedUrl }),
        onCancel: () => reject(new Error(CANCELED)),
        onLeft: (photo) => {
          onItsWay = photo;
        },
      });
    }, CANCELED);
  } catch (canceled) {
    const photo = await onItsWay;
    if (photo) return photo;
    throw canceled;
  }
}
