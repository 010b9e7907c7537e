import { makeObservable, observable, runInAction } from 'mobx';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { askForChildConsents } from '#/common-components/src/consent/ask-for-child-consents';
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
import { type DependentMember, memberProvider } from '#/utils/src/members/member-provider';
import { openSupport } from '#/visit-registration/src/kit/support';
import { isPartner } from '#/wire/src/editions';
import { trackMemberPress } from './track-member-press';

const log = createLogger('me/src/manage-profiles/manage-profiles-model');

/** Children come from the hospital's record or are added by hand; the clinic does both on its portal, the main edition in a chat. */
export class ManageProfilesModel {
  isBusy = true;

  private hasSynced = false;
  private isInFront = false;
  /** What follows an identity check that has passed. */
  private next: (() => void) | undefined;
  private readonly loads = new NewestRun();

  /** A chat that asks for a child hands over `onAdded`. */
  constructor(private readonly onAdded?: (memberId: string) => void) {
    makeObservable(this, { isBusy: observable });
  }

  /** The first load syncs with the hospital's record, as does the one after a visit to the portal. Others only fetch. */
  async onSeen(): Promise<void> {
    // Somebody has merely come back to the app.
    if (this.isInFront && this.hasSynced) return;
    this.isInFront = true;
    await this.load(async () => {
      const syncs =
        !this.hasSynced &&
        (await ld.fetchLaunchdarklyBoolean(
          'enable-auto-sync-peds',
          isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()),
        ));
      await (syncs ? memberProvider.syncAndRefreshMembers() : memberProvider.addMembersToStore());
      this.hasSynced = true;
    });
    this.goOn();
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
    if (this.addsInPortal) this.openPortal();
    else if (memberProvider.hasEpicId) void this.sync();
    else this.checkIdentity(() => {});
  }

  addChild(): void {
    trackMemberPress(ButtonPressTargets.DEPENDENT_MEMBER_ADD_CHILD_MANUALLY);
    if (this.addsInPortal) this.openPortal();
    else if (!this.canLinkChildren)
      NavService.navigate(Routes.MemberOnboardingChat, { initChatData: { type: 'member_onboarding' } });
    else if (memberProvider.hasEpicId) this.openSheet();
    else this.checkIdentity(() => this.openSheet());
  }

  /** For the chat that has asked: a child who is on the account already, whose care may lack a signature. */
  async choose(child: Pick<DependentMember, 'id' | 'age'>): Promise<void> {
    try {
      if (!this.canLinkChildren || (await askForChildConsents(child.id, child.age))) this.onAdded?.(child.id);
    } catch (error) {
      log.error('The consents for a child were not asked for', error);
      if (await alertTryAgain()) await this.choose(child);
    }
  }

  private openSheet(): void {
    NavService.navigate(Routes.AddProfileSheet, { onAdded: this.onAdded });
  }

  private sync(): Promise<void> {
    return this.load(() => memberProvider.syncAndRefreshMembers());
  }

  private checkIdentity(next: () => void): void {
    const content = Container.getInstance(Ids.Content);
    this.next = undefined;
    NavService.navigate(Routes.MedicalHistorySyncPrep, {
      screen: MEDICAL_HISTORY_SYNC_PREP_ROUTES.GOVERNMENT_ID,
      // A new id starts a new flow on the server.
      chatId: random.uuid(),
      onDone: async (hasShown = true, isConfirmed = true) => {
        if (!hasShown) return alerts.alert(content.getString('profile.manage.identity.failed'));
        if (!isConfirmed) return void tellIsRefused();
        await this.sync();
        this.next = next;
        this.goOn();
      },
      onCancel: (hasFailed) => {
        if (hasFailed) return;
        alerts.alert(content.getString('profile.manage.identity.canceled'));
      },
    });
  }

  /** Not before the identity check has left, which would take with it what opens now. */
  private goOn(): void {
    const { next } = this;
    if (!next || !this.isInFront) return;
    this.next = undefined;
    if (memberProvider.hasEpicId) next();
    // The member is who they say, but the hospital's record was not reached.
    else void alertTryAgain().then((again) => again && this.checkIdentity(next));
  }

  private openPortal(): void {
    this.hasSynced = false;
    const portal = Container.getInstance(Ids.Content).getString('care.plan.tests.orvane.search.url');
    if (portal) links.openURL(portal).catch((error) => log.warn('The patient portal did not open', error));
  }

  /** The store reports its own failures, and keeps the members that it has. */
  private async load(fetch: () => Promise<void>): Promise<void> {
    const isNewest = this.loads.start();
    runInAction(() => (this.isBusy = true));
    await fetch();
    if (isNewest()) runInAction(() => (this.isBusy = false));
  }
}

/** As in the registration before a visit: only the support team can help. */
async function tellIsRefused(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  await raiseAlert({
    title: content.getString('visit.intake.verification_failure.header', 'Contact Support to continue'),
    message: content.getString('visit.intake.verification_failure.body'),
    options: [
      { text: content.getString('visit.intake.contact_support', 'Contact Support'), onPress: openSupport },
      { text: content.getString('common.close', 'Close'), style: 'cancel' },
    ],
  });
}
