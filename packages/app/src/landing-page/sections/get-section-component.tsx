import type { ReactElement } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { links } from '#/platform/src/links';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { SectionType } from '#/wire/src/home';
import { type CallToAction, getCtaDataByPaymentStatus, type Section } from '../read-section';
import { SectionCarousel } from './section-carousel';
import { SectionChecklist } from './section-checklist';
import { SectionCta } from './section-cta';
import { SectionFaqList } from './section-faq-list';
import { SectionVerticalList } from './section-vertical-list';

const log = createLogger('app/src/landing-page/sections/get-section-component');

type LinkHandler = (url: string) => Promise<void>;

/** Nothing for a kind of section that this version doesn't know. */
export function getSectionComponent(section: Section, isPaid = false, openLink?: LinkHandler): ReactElement | null {
  const cta = getCtaDataByPaymentStatus(isPaid, section.cta);
  const press = () => openCtaUrl(cta, openLink);
  switch (section.type) {
    case SectionType.CHECKLIST:
      return <SectionChecklist data={section} ctaText={cta.text} onCtaPressed={press} />;
    case SectionType.CAROUSEL:
      return <SectionCarousel data={section} />;
    case SectionType.CTA: {
      const title = isPaid ? section.titlePaid : section.title;
      return <SectionCta title={title} buttonText={cta.text} ctaType={cta.ctaType} onButtonPressed={press} />;
    }
    case SectionType.ACCORDION:
      return <SectionFaqList data={section} />;
    case SectionType.LIST:
      return <SectionVerticalList data={section} />;
    default:
      return null;
  }
}

function openCtaUrl(cta: CallToAction, openLink: LinkHandler = (url) => links.openURL(url)): void {
  if (!cta.url) return;
  if (cta.openURLInWebView)
    NavService.navigate(Routes.WebviewCard, { uri: cta.url, showHeader: cta.showWebViewHeader });
  else openLink(cta.url).catch((error) => log.warn('A call to action was not followed', error));
}
