import { makeObservable, observable, runInAction } from 'mobx';
import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { links } from '#/platform/src/links';
import { random } from '#/platform/src/random';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES, Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { NewestRun } from '#/utils/src/async/newest-run';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { isPartner } from '#/wire/src/editions';
import { trackMemberPress } from './track-member-press';

const log = createLogger('me/src/manage-profiles/manage-profiles-model');

/** Children come from the hospital's record or are added by hand; the clinic does both on its portal, the main edition in a chat. */
export class ManageProfilesModel {
  isBusy = true;

  private hasLoaded = false;
  private isInFront = false;
  /** The identity check that the add button started has passed. */
  private goesOnToSheet = false;
  private readonly loads = new NewestRun();

  constructor() {
    makeObservable(this, { isBusy: observable });
  }

  /** The first load syncs with the hospital's record; later ones only fetch. */
  async onFocus(): Promise<void> {
    this.isInFront = true;
    await this.load(async () => {
      const syncs =
        !this.hasLoaded &&
        (await ld.fetchLaunchdarklyBoolean(
          'enable-auto-sync-peds',
          isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()),
        ));
      await (syncs ? memberProvider.syncAndRefreshMembers() : memberProvider.addMembersToStore());
      this.hasLoaded = true;
    });
    this.openSheetIfDue();
  }

  onBlur(): void {
    this.isInFront = false;
  }

  /** Children are added on the patient portal. */
  get addsInPortal(): boolean {
    return getEditionRules().childRecords === 'portal';
  }

  /** Whether the hospital may know of children. */
  get canLinkChildren(): boolean {
    return getEditionRules().childRecords !== 'parents';
  }

  linkChildren(): void {
    if (this.addsInPortal) openPortal();
    else if (memberProvider.hasEpicId) void this.sync();
    else this.checkIdentity({ toAddChild: false });
  }

  addChild(): void {
    trackMemberPress(ButtonPressTargets.DEPENDENT_MEMBER_ADD_CHILD_MANUALLY);
    if (this.addsInPortal) openPortal();
    else if (!this.canLinkChildren)
      NavService.navigate(Routes.MemberOnboardingChat, { initChatData: { type: 'member_onboarding' } });
    else if (memberProvider.hasEpicId) NavService.navigate(Routes.AddProfileSheet);
    else this.checkIdentity({ toAddChild: true });
  }

  private sync(): Promise<void> {
    return this.load(() => memberProvider.syncAndRefreshMembers());
  }

  private checkIdentity({ toAddChild }: { toAddChild: boolean }): void {
    this.goesOnToSheet = false;
    NavService.navigate(Routes.MedicalHistorySyncPrep, {
      screen: MEDICAL_HISTORY_SYNC_PREP_ROUTES.GOVERNMENT_ID,
      // A new id starts a new flow on the server.
      chatId: random.uuid(),
      onDone: async (isVerified = true) => {
        if (!isVerified)
          return alerts.alert(
            Container.getInstance(Ids.Content).getString('profile.manage.identity.failed', 'Failed persona'),
          );
        await this.sync();
        this.goesOnToSheet = toAddChild;
        this.openSheetIfDue();
      },
      onCancel: (hasFailed) => {
        if (hasFailed) return;
        alerts.alert(
          Container.getInstance(Ids.Content).getString(
            'profile.manage.identity.canceled',
            'Identity verification cancelled',
          ),
        );
      },
    });
  }

  /** Not before the identity check has left, which would take the sheet with it. */
  private openSheetIfDue(): void {
    if (!this.goesOnToSheet || !this.isInFront) return;
    this.goesOnToSheet = false;
    if (memberProvider.hasEpicId) NavService.navigate(Routes.AddProfileSheet);
  }

  /** The store reports its own failures, and keeps the members that it has. */
  private async load(fetch: () => Promise<void>): Promise<void> {
    const isNewest = this.loads.start();
    runInAction(() => (this.isBusy = true));
    await fetch();
    if (isNewest()) runInAction(() => (this.isBusy = false));
  }
}

function openPortal(): void {
  const portal = Container.getInstance(Ids.Content).getString('care.plan.tests.orvane.search.url');
  if (portal) links.openURL(portal).catch((error) => log.warn('The patient portal did not open', error));
}
