import { useMemo } from 'react';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { linkHelpLines } from '#/utils/src/links/link-help-lines';
import { createLogger } from '#/utils/src/logging/create-logger';
import { openLink } from '../links/link-handler';
import { maxFontSizeMultiplier } from '../style/max-font-size-multiplier';
import { markDirection } from '../text-with-direction/mark-direction';
import { type MarkdownLook, stylesFactory } from './markdown-styles';
import type { LineProps } from './markdown-text';
import type { LabelLink, Writer } from './read-written';
import { useStarStrong } from './use-star-strong';

const logger = createLogger('zelkui/src/markdown/markdown');

export interface MarkdownProps extends MarkdownLook, LineProps {
  children?: string | number | null;
  /** Where the text isn't a service's: such a text is no Markdown, and reads as it was written. */
  writer?: Writer;
  /** It names a control, and is pressed with it. */
  isLabel?: boolean;
  /** What a bare address reads that a person has written. */
  labelLink?: LabelLink;
  /** Marks the text with the layout's direction; on unless switched off. */
  isTextWithDirection?: boolean;
  /** Reported with each press of a link. */
  selectedIntents?: (string | number)[];
  /** Called first on each press of a link; with `replaceLinksOnPress` it is all that happens. */
  additionalFuncOnLinksPress?: () => void;
  replaceLinksOnPress?: boolean;
  useWebviewToOpenLinks?: boolean;
  linkContentType?: string;
  trackWeblinkOpen?: () => void;
}

/** A text from the content service or the backend, with its bold words, lists and links. */
export function Markdown({ children, ...props }: MarkdownProps) {
  const { typo, color, linkColor, strongColor, textAlign, extraStyles, isTextWithDirection = true } = props;
  const theme = useTheme();
  const styles = useMemo(
    () => stylesFactory(theme, { typo, color, linkColor, strongColor, textAlign, extraStyles }),
    [theme, typo, color, linkColor, strongColor, textAlign, extraStyles],
  );
  const given = children ? String(children) : '';
  const text = props.isLabel || props.writer === 'person' ? given : linkHelpLines(given);
  const source = useStarStrong(text);
  if (!source) return null;

  // The parser is a large module, which the first screens do without.
  const { MarkdownText }: typeof import('./markdown-text') = require('./markdown-text');
  return (
    <MarkdownText
      source={props.writer ? text : source}
      writer={props.writer}
      labelLink={props.labelLink}
      styles={styles}
      // What a person has written has a direction of its own: turned around, "> 39.5" would end in "<".
      directionMark={isTextWithDirection && !props.writer ? markDirection('') : ''}
      numberOfLines={props.numberOfLines}
      ellipsizeMode={props.ellipsizeMode}
      maxFontSizeMultiplier={props.maxFontSizeMultiplier ?? maxFontSizeMultiplier()}
      testID={props.testID}
      onLinkPress={(href, ctaText) => followLink(href, ctaText, props)}
    />
  );
}

function followLink(url: string, ctaText: string, props: MarkdownProps): void {
  props.additionalFuncOnLinksPress?.();
  if (props.additionalFuncOnLinksPress && props.replaceLinksOnPress) return;
  void Container.getInstance(Ids.Analytics).trackUrlPress({ url, ctaText, selected_intent_id: props.selectedIntents });
  props.trackWeblinkOpen?.();
  const { useWebviewToOpenLinks: useWebview, linkContentType } = props;
  openLink(url, { useWebview, linkContentType }).catch((error) => logger.error('A link did not open', error));
}
