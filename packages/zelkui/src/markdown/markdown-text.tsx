import { type ReactNode, useMemo } from 'react';
import { StyleSheet, type TextProps, type TextStyle, View } from 'react-native';
import { fontForReader } from '../style/font-for-reader';
import { PlatformText } from '../text/platform-text';
import { AccessibleLink } from './accessible-link';
import type { MarkdownStyles } from './markdown-styles';
import { type Block, type Inline, parseMarkdown, textOf } from './parse-markdown';
import { type LabelLink, readWritten, type Writer } from './read-written';

/** Handed on to the platform's text. */
export type LineProps = Pick<TextProps, 'numberOfLines' | 'ellipsizeMode' | 'maxFontSizeMultiplier' | 'testID'>;

interface MarkdownTextProps extends LineProps {
  source: string;
  writer?: Writer;
  labelLink?: LabelLink;
  styles: MarkdownStyles;
  /** Stands before each paragraph. */
  directionMark: string;
  onLinkPress: (href: string, ctaText: string) => void;
}

/** Draws a Markdown text: a column of paragraphs, headings and lists, or one text where its lines are limited. */
export function MarkdownText({ source, writer, labelLink, testID, ...look }: MarkdownTextProps) {
  const blocks = useMemo(
    (): Block[] => (writer ? readWritten(source, writer, labelLink) : parseMarkdown(source)),
    [source, writer, labelLink],
  );
  return (
    <View testID={testID} style={fixed.column}>
      {look.numberOfLines && !isOneBlockOfText(blocks) ? (
        <Paragraph inlines={joinLines(toLines(blocks), look.directionMark)} style={look.styles.paragraph} {...look} />
      ) : (
        <Blocks blocks={blocks} {...look} />
      )}
    </View>
  );
}

type Look = Omit<MarkdownTextProps, 'source' | 'writer' | 'labelLink' | 'testID'>;

function isOneBlockOfText([first, second]: Block[]): boolean {
  return !second && (first?.kind === 'paragraph' || first?.kind === 'heading');
}

/** The platform counts lines within one text only, so each block becomes a line of that text. */
function toLines(blocks: Block[]): Inline[][] {
  return blocks.flatMap((block): Inline[][] => {
    switch (block.kind) {
      case 'paragraph':
        return [block.children];
      case 'heading':
        return [[{ kind: 'strong', children: block.children }]];
      case 'quote':
        return toLines(block.children);
      case 'list':
        return block.items.flatMap((item, index) => {
          const [first = [], ...others] = toLines(item);
          const text = block.firstNumber === undefined ? '• ' : `${block.firstNumber + index}. `;
          return [[{ kind: 'text', text }, ...first], ...others];
        });
      default:
        return [];
    }
  });
}

function joinLines(lines: Inline[][], directionMark: string): Inline[] {
  const lineBreak: Inline = { kind: 'text', text: `\n${directionMark}` };
  return lines.flatMap((line, index) => (index > 0 ? [lineBreak, ...line] : line));
}

function Blocks({ blocks, ...look }: Look & { blocks: Block[] }) {
  return blocks.map((block, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a text has no other name for its parts, and keeps no state in them
    <View key={index} style={index > 0 && fixed.apart}>
      <BlockElement block={block} {...look} />
    </View>
  ));
}

function BlockElement({ block, ...look }: Look & { block: Block }) {
  const { styles } = look;
  switch (block.kind) {
    case 'paragraph':
      return <Paragraph inlines={block.children} style={styles.paragraph} {...look} />;
    case 'heading':
      return <Paragraph inlines={block.children} style={headingStyle(styles, block.level)} isHeading {...look} />;
    case 'quote':
      return (
        <View style={fixed.quote}>
          <Blocks blocks={block.children} {...look} />
        </View>
      );
    case 'rule':
      return <View style={[fixed.rule, { backgroundColor: styles.text.color }]} />;
    case 'list':
      return block.items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: as above
        <View key={index} style={fixed.item}>
          <PlatformText
            accessible={false}
            maxFontSizeMultiplier={look.maxFontSizeMultiplier}
            style={fontForReader(
              block.firstNumber === undefined ? styles.listUnorderedItemIcon : { ...styles.text, ...fixed.number },
              look.maxFontSizeMultiplier,
            )}
          >
            {block.firstNumber === undefined ? '•' : `${look.directionMark}${block.firstNumber + index}.`}
          </PlatformText>
          <View style={styles.listItem}>
            <Blocks blocks={item} {...look} />
          </View>
        </View>
      ));
  }
}

interface ParagraphProps extends Look {
  inlines: Inline[];
  style: TextStyle;
  isHeading?: boolean;
}

function Paragraph({ inlines, style, isHeading, styles, directionMark, onLinkPress, ...lines }: ParagraphProps) {
  return (
    <PlatformText
      accessibilityRole={isHeading ? 'header' : undefined}
      style={fontForReader({ ...styles.text, ...style }, lines.maxFontSizeMultiplier)}
      {...lines}
    >
      {directionMark}
      {drawInlines(inlines, styles, onLinkPress)}
    </PlatformText>
  );
}

function drawInlines(inlines: Inline[], styles: MarkdownStyles, onLinkPress: Look['onLinkPress']): ReactNode[] {
  // A style inside the text keeps the text's font where it names none.
  const face = (style: TextStyle) => fontForReader({ fontFamily: styles.text.fontFamily, ...style });
  return inlines.map((inline, index) => {
    const key = `${inline.kind}${index}`;
    if (inline.kind === 'text') return inline.text;
    if (inline.kind === 'code') {
      return (
        <PlatformText key={key} style={styles.codeInline}>
          {inline.text}
        </PlatformText>
      );
    }
    const children = drawInlines(inline.children, styles, onLinkPress);
    if (inline.kind === 'link') {
      return (
        <AccessibleLink
          key={key}
          href={inline.href}
          ctaText={textOf(inline.children)}
          style={styles.link}
          onLinkPress={onLinkPress}
        >
          {children}
        </AccessibleLink>
      );
    }
    return (
      <PlatformText key={key} style={inline.kind === 'strike' ? fixed.strike : face(styles[inline.kind])}>
        {children}
      </PlatformText>
    );
  });
}

/** The text's line height belongs to its own size. */
function headingStyle(styles: MarkdownStyles, level: number): TextStyle {
  const own =
    [styles.heading1, styles.heading2, styles.heading3, styles.heading4, styles.heading5][level - 1] ?? styles.heading6;
  return { fontWeight: 'bold', lineHeight: Math.round((own.fontSize ?? 16) * 1.25), ...own };
}

const fixed = StyleSheet.create({
  column: { flexShrink: 1 },
  apart: { marginTop: 8 },
  item: { flexDirection: 'row' },
  number: { marginStart: 5, marginEnd: 8, marginTop: 5, fontVariant: ['tabular-nums'] },
  quote: { paddingStart: 12 },
  rule: { height: 1, opacity: 0.2 },
  strike: { textDecorationLine: 'line-through' },
});
