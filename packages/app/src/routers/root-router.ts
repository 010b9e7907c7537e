import type { Store } from '@reduxjs/toolkit';
import { Loader } from '../loader/loader';
import type { RootState } from '../store/root-reducer';
import type { AbstractInteractor } from './abstract-interactor';
import { LoadingInteractor } from './loading/loading-interactor';
import { LoggedInInteractor } from './logged-in/logged-in-interactor';
import { LoggedOutInteractor } from './logged-out/logged-out-interactor';
import { RootInteractor } from './root/root-interactor';

/**
 * The app's life: the root as long as the process, and below it one phase at a time, each of them new. It loads first;
 * then somebody is logged in or nobody is.
 */
export class RootRouter {
  readonly loader = new Loader();
  private readonly interactor = new RootInteractor(this);
  private phase: AbstractInteractor | undefined;

  activate(): void {
    this.interactor.activate();
  }

  deactivate(): void {
    this.phase?.deactivate();
    this.interactor.deactivate();
  }

  getInteractor(): RootInteractor {
    return this.interactor;
  }

  pushLoading(store: Store<RootState>): void {
    this.replace(new LoadingInteractor(store, this.loader, this.interactor));
  }

  switchToLoggedOut(): void {
    this.replace(new LoggedOutInteractor());
  }

  switchToLoggedIn(isFreshSession: boolean): void {
    this.replace(new LoggedInInteractor(isFreshSession));
  }

  /** The old phase goes first: it would take away handlers that it shares with the new one. */
  private replace(phase: AbstractInteractor): void {
    this.phase?.deactivate();
    this.phase = phase;
    phase.activate();
  }
}
