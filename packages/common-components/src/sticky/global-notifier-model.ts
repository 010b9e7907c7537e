import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { forPatient } from '#/utils/src/members/for-child';
import { navigateToHealthChat } from '../health-chat/navigate-to-health-chat';
import { type BannerOptions, StickyModel } from './sticky-model';

interface ChatWithVisit {
  _id: string;
  memberId?: string;
  visitId?: string;
  zelkmdStatus?: string;
}

/** Tells the member in the sticky banner that a visit is in progress, and leads back to its chat. */
class GlobalNotifier {
  /** Whether a visit in progress has been found since the login. */
  hasOnGoingZelkMd = false;
  chatId: string | undefined;
  visitId: string | undefined;
  /** Where the member was at the last look. */
  currentScreenKey: string | undefined;
  private patient: string | undefined;

  checkOnGoingZelkMd(chats: readonly ChatWithVisit[]): void {
    const underWay = chats.filter(({ zelkmdStatus }) => zelkmdStatus === 'in_progress');
    const [chat] = underWay;
    if (!chat) return;
    this.hasOnGoingZelkMd = true;
    this.chatId = chat._id;
    this.visitId = chat.visitId;
    this.patient = forPatient(
      chat.memberId,
      underWay.map(({ memberId }) => memberId),
    );
    this.decideWhichAlertShouldShow();
  }

  decideWhichAlertShouldShow(): void {
    this.currentScreenKey = NavService.getCurrentScreenKey();
    if (this.currentScreenKey !== Routes.HomeTab && !this.currentScreenKey.includes('id')) this.showStickyBar();
  }

  showStickyBar(): void {
    StickyModel.redSticky(this.banner());
  }

  /** Nothing in the app calls it yet. The same in blue. */
  showModal(): void {
    StickyModel.blueSticky(this.banner());
  }

  /** Takes the banner away once its visit has ended. */
  closeUnlessOnGoing(chats: readonly ChatWithVisit[]): void {
    const isOver = !chats.some(({ _id, zelkmdStatus }) => _id === this.chatId && zelkmdStatus === 'in_progress');
    if (this.chatId && isOver) this.forget();
  }

  forget(): void {
    this.chatId = undefined;
    this.visitId = undefined;
    StickyModel.close();
  }

  private banner(): BannerOptions {
    const content = Container.getInstance(Ids.Content);
    const text = content.getString('chat.your_visit_is_in_progress', 'Your visit is in progress');
    return {
      text: this.patient ? `${text} · ${this.patient}` : text,
      link: content.getString('chat.finish_visit', 'Finish visit'),
      iconName: 'chatIcon',
      linkAction: () => {
        navigateToHealthChat({ chatId: this.chatId, visitId: this.visitId });
        StickyModel.close();
      },
    };
  }
}

export const GlobalNotifierModel = new GlobalNotifier();

resetAtLogout(() => {
  GlobalNotifierModel.forget();
  GlobalNotifierModel.hasOnGoingZelkMd = false;
});
