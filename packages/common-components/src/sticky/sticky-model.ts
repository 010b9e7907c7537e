import { action, makeObservable, observable } from 'mobx';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { Color, type ColorName } from '#/zelkui/src/color';

export interface BannerOptions {
  text: string;
  /** The action word after the text. */
  link: string;
  linkAction: () => void;
  iconName?: string;
}

interface Colors {
  color: ColorName;
  textColor?: ColorName;
  linkColor?: ColorName;
}

/** What the bar across the top of the app shows. There is one banner at a time, never a queue. */
class StickyBanner {
  isVisible = false;
  text: string | undefined = undefined;
  link: string | undefined = undefined;
  color: ColorName | undefined = undefined;
  textColor: ColorName | undefined = undefined;
  linkColor: ColorName | undefined = undefined;
  iconName: string | undefined = undefined;
  linkAction: (() => void) | undefined = undefined;

  constructor() {
    makeObservable(this, {
      isVisible: observable,
      text: observable,
      link: observable,
      color: observable,
      textColor: observable,
      linkColor: observable,
      iconName: observable,
      close: action,
      customSticky: action,
    });
  }

  close(): void {
    this.isVisible = false;
  }

  customSticky({ text, link, linkAction, iconName, color, textColor, linkColor }: BannerOptions & Colors): void {
    this.text = text;
    this.link = link;
    this.linkAction = linkAction;
    this.iconName = iconName;
    this.color = color;
    this.textColor = textColor || Color.TextOverAction;
    this.linkColor = linkColor || Color.TextGeneralSecondary;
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
