import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { storeDefaultAddress } from '#/addresses/src/shipping/addresses-api';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { showErrorPopupModal } from '#/payments/src/show-error-popup-modal';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { StateOption } from '#/wire/src/states';
import type { TreatmentType } from '#/wire/src/treatments';
import type { Address as UserAddress } from '#/wire/src/users';
import { ask } from '../plan/popups';
import { getPlanNameFromTreatmentType } from '../texts/treatments';
import { US_ED_STATES } from './us-ed-states';

const log = createLogger('treatments/src/address/address-picker-model');

/** An address as the editor's form holds it. */
export interface Address {
  line1: string;
  line2: string;
  postalCode: string;
  city: string;
  /** Its code. */
  state: string;
}

/** Chooses where a plan's medication is shipped, from the account's addresses or a new one. */
export class AddressPickerDefaultImpl {
  /** The newest first. */
  addresses: UserAddress[] | 'failed' | undefined = undefined;
  isLoading = true;
  private states: readonly StateOption[] = US_ED_STATES;

  constructor(
    readonly onSelectItem: (address: UserAddress) => void,
    readonly introText: string | undefined,
    readonly treatmentType: TreatmentType | undefined,
  ) {
    makeObservable(this, { addresses: observableRef, isLoading: observable });
    void this.getData();
  }

  readonly getData = async (): Promise<void> => {
    runInAction(() => (this.isLoading = true));
    await Promise.all([this.getUserAddresses(), this.getStatesWhitelist()]);
    runInAction(() => (this.isLoading = false));
  };

  readonly onEditItem = (item: UserAddress): Promise<void> =>
    this.goToAddressEditor(item, (address) =>
      api.updateAddress(item.id, { address, is_default: item.is_default ?? true }),
    );

  readonly onAddItem = (): Promise<void> => {
    const planName = getPlanNameFromTreatmentType(this.treatmentType);
    void Container.getInstance(Ids.Analytics).trackFunnelEvent(ButtonPressTargets.SHIPPING_ADDRESS_ADDED, { planName });
    return this.goToAddressEditor(undefined, storeDefaultAddress);
  };

  /** Asks first. */
  readonly onRemoveItem = async ({ id }: UserAddress): Promise<void> => {
    const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);
    const answer = await ask({
      title: text('addressManagement.remove.confirm.title'),
      body: text('addressManagement.remove.confirm.body'),
      useTextForBody: true,
      showClose: true,
      enableBackdropPress: false,
      primaryButtonTitle: text('common.yes'),
      secondaryButtonTitle: text('common.cancel'),
    });
    if (answer !== 'primary') return;
    runInAction(() => (this.isLoading = true));
    try {
      await api.deleteAddress(id);
    } catch (error) {
      log.error('An address was not removed', error);
      showErrorPopupModal();
    }
    // It may be gone although no answer came.
    await this.getUserAddresses();
    runInAction(() => (this.isLoading = false));
  };

  private async getUserAddresses(): Promise<void> {
    try {
      const addresses = await api.getAddresses();
      const newestFirst = [...addresses].sort((one, other) => createdAt(other) - createdAt(one));
      runInAction(() => (this.addresses = newestFirst));
    } catch (error) {
      log.error('The addresses were not loaded', error);
      runInAction(() => (this.addresses ??= 'failed'));
    }
  }

  private async getStatesWhitelist(): Promise<void> {
    if (!this.treatmentType) return;
    try {
      const served = await api.getStatesWhitelistForTreatmentType(this.treatmentType);
      this.states = served.map(({ name, code }) => ({ display: name, value: code }));
    } catch (error) {
      log.warn('The states that are shipped to were not loaded', error);
    }
  }

  /** What is saved there is also chosen. */
  private readonly goToAddressEditor = oneRunAtATime(
    async (
      item: UserAddress | undefined,
      save: (address: UserAddress['address']) => Promise<UserAddress>,
    ): Promise<void> => {
      const content = Container.getInstance(Ids.Content);
      let wasSent = false;
      const editor = await showUntilDone<UserAddress>(({ onDone }) =>
        NavService.navigate(Routes.AddressEditor, {
          address: item && { ...item.address, line2: item.address.line2 ?? '', postalCode: item.address.postal_code },
          states: this.states,
          introText: content.getString('addressManagement.edit.intro'),
          footnoteText: content.getString('addressManagement.edit.footnote'),
          onSubmit: async ({ line1, line2, postalCode, city, state }) => {
            wasSent = true;
            const saved = await save({ line1, line2, postal_code: postalCode, city, state, country: 'US' });
            if (!saved?.id) throw new Error('The service did not say what it saved');
            this.keep(saved);
            onDone(saved);
          },
        }),
      );
      editor?.leave();
      if (editor) this.onSelectItem(editor.result);
      else if (wasSent) {
        // It may have been saved although no answer came, and whoever picks the row would get another address than it shows.
        runInAction(() => (this.addresses = undefined));
        await this.getData();
      }
    },
  );

  /** Whoever comes back from the next screen sees and edits what was saved. */
  private keep(saved: UserAddress): void {
    const known = Array.isArray(this.addresses) ? this.addresses : [];
    const isKnown = known.some(({ id }) => id === saved.id);
    runInAction(() => {
      this.addresses = isKnown
        ? known.map((address) => (address.id === saved.id ? saved : address))
        : [saved, ...known];
    });
  }
}

/** Milliseconds; older records hold a text. */
function createdAt({ created_date }: UserAddress): number {
  return new Date(created_date ?? 0).getTime() || 0;
}
