import { action, makeObservable, observable, observableRef } from 'mobx';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { Color, type ColorName } from '#/zelkui/src/color';

export interface BannerOptions {
  text: string;
  /** The action word after the text. */
  link: string;
  linkAction: () => void;
  iconName?: string;
}

interface Banner extends BannerOptions {
  color: ColorName;
  textColor: ColorName;
  linkColor: ColorName;
}

/** What the bar across the top of the app shows. There is one banner at a time, never a queue. */
class StickyBanner {
  isVisible = false;
  banner: Banner | undefined = undefined;

  constructor() {
    makeObservable(this, { isVisible: observable, banner: observableRef, close: action, customSticky: action });
  }

  close(): void {
    this.isVisible = false;
  }

  customSticky(options: Omit<Banner, 'textColor' | 'linkColor'> & Partial<Banner>): void {
    const { textColor, linkColor } = options;
    this.banner = {
      ...options,
      textColor: textColor || Color.TextOverAction,
      linkColor: linkColor || Color.TextGeneralSecondary,
    };
    this.isVisible = true;
  }

  /** The alert colour itself is too light under small text. */
  redSticky(options: BannerOptions): void {
    this.customSticky({ ...options, color: Color.Red40, linkColor: Color.CTA1 });
  }

  blueSticky(options: BannerOptions): void {
    this.customSticky({ ...options, color: Color.BrandSecondary, linkColor: Color.CTA1 });
  }
}

export const StickyModel = new StickyBanner();

resetAtLogout(() => StickyModel.close());
