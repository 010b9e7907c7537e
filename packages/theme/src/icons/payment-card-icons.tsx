/*
 * Draws payment cards as 40 by 26 pictures. Most go through card, which binds a name outline and a
 * ground colour to NamedCard; two have drawings of their own. All use a viewBox of the same size
 * as their table entry, so one unit is one point until the caller's props say otherwise.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import type { IconEntry, IconTable, PictureProps } from './icon-entry';
import { cardNames } from './payment-card-names';

/** Plain stand-ins for the card networks' marks: a card in the network's colour with its name. */
export const paymentCardIcons = {
  visaCard: card('visa', '#1A3F8F'),
  amexCard: card('amex', '#1F72CD'),
  dinersCard: card('diners', '#35607F'),
  discoverCard: card('discover', '#D4641C'),
  jcbCard: card('jcb', '#2E7D4F'),
  unionpayCard: card('unionPay', '#1B6F7A'),
  masterCard: { source: TwoCircles, size: [40, 26] },
  genericPaymentCard: { source: BlankCard, size: [40, 26] },
} satisfies IconTable;

/**
 * The name must be a key of cardNames, so the type checker rejects a card that has no outline.
 */
function card(name: keyof typeof cardNames, color: string): IconEntry {
  return { source: (props) => <NamedCard name={name} ground={color} {...props} />, size: [40, 26] };
}

function NamedCard({ name, ground, ...rest }: PictureProps & { name: keyof typeof cardNames; ground: string }) {
  // The outline is centred by its measured size and stands on its baseline, hence plus height in
  // the vertical shift. A name 20 wide and 8 high moves to 10 and 17, filling 9 to 17 of the 26.
  const { width, height, path } = cardNames[name];
  return (
    <Svg viewBox="0 0 40 26" {...rest}>
      <Rect width={40} height={26} rx={4} fill={ground} />
      <G transform={`translate(${(40 - width) / 2} ${(26 + height) / 2})`}>
        <Path d={path} fill="#FFFFFF" />
      </G>
    </Svg>
  );
}

/**
 * The circles overlap by 7 units, from 16.5 to 23.5; the second is slightly transparent, so the
 * first shows through there.
 */
function TwoCircles(props: PictureProps) {
  return (
    <Svg viewBox="0 0 40 26" {...props}>
      <Rect width={40} height={26} rx={4} fill="#2B2B2B" />
      <Circle cx={16} cy={13} r={7.5} fill="#DB2A2A" />
      <Circle cx={24} cy={13} r={7.5} fill="#F29A1F" fillOpacity={0.85} />
    </Svg>
  );
}

/**
 * The inset of 0.75 is half the stroke width, so the outline's outer edge meets the box exactly
 * and is not clipped.
 */
function BlankCard(props: PictureProps) {
  return (
    <Svg viewBox="0 0 40 26" {...props}>
      <Rect x={0.75} y={0.75} width={38.5} height={24.5} rx={3.5} fill="#F2F5F7" stroke="#8A9AA5" strokeWidth={1.5} />
      <Rect y={6} width={40} height={4} fill="#8A9AA5" />
      <Rect x={6} y={16} width={12} height={2.5} rx={1.2} fill="#8A9AA5" />
    </Svg>
  );
}
