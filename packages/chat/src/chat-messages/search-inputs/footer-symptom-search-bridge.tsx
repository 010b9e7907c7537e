import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { type FooterSymptomProps, FooterSymptomSearch } from './search-inputs';

/** The search for a symptom with what the app adds to it. */
export function FooterSymptomSearchBridge(props: FooterSymptomProps) {
  const { finalizeOnboarding } = Container.getInstance(Ids.ChatExternals);
  return <FooterSymptomSearch finalizeOnboarding={finalizeOnboarding} {...props} />;
}
