import type { SideRecord } from '#/wire/src/messages/attribute';
import { areaNames, type BodyMap, bodyMaps, LOCATION } from '../../../catalogue/body-maps';
import { bodyAreas } from '../body/body-areas';
import { halves, type Side } from '../body/draw-body';
import { entry, entryForAllAges, linkTo } from '../content-entry';

const SIDES: Side[] = ['front', 'back'];
const names = new Map(areaNames);

/** For every symptom with a map: its question, and its drawings for adults and for children of either sex. */
export const bodyMapEntries = [
  ...areaNames.flatMap(([code, displayValue], order) =>
    entryForAllAges('attributeValue', code, { displayValue, order }),
  ),
  ...Object.entries(bodyMaps).flatMap(([symptom, map]) => [
    ...entryForAllAges('symptomAttributeOverride', `${symptom}.${LOCATION}`, {
      prompt: map.prompt,
      returnPrompt: map.prompt,
    }),
    ...['female', 'male'].flatMap((gender) =>
      mapsOf(`locationcontrol.coordinates.${LOCATION}_${symptom}.${gender}`, map),
    ),
  ]),
];

function mapsOf(key: string, { areas, isFullBody }: BodyMap) {
  const offeredOn = (side: Side) => {
    const { entire, ...parts } = bodyAreas[side];
    return Object.values(parts).filter((code) => areas.includes(code));
  };
  const sides = SIDES.filter((side) => offeredOn(side).some((code) => code !== bodyAreas[side].legs));
  const entireOf = (side: Side) => (isFullBody ? bodyAreas[side].entire : undefined);
  const coordinates = (type: string, code: string, picture: string, describe: (side: Side) => Partial<SideRecord>) =>
    entry(type, code, {
      svgFiles: sides.map((side) => linkTo('Asset', `${picture}_${side}`)),
      svgSpec: {
        sides: Object.fromEntries(
          sides.map((side, index) => [side, { index, entire: entireOf(side), ...describe(side) }]),
        ),
      },
    });

  const ofChild = coordinates('pedsChildCoordinates', key, 'child_body', (side) => ({
    options: offeredOn(side),
    face: bodyAreas.front.head,
  }));
  if (!isFullBody)
    return [ofChild, coordinates('coordinates', key, 'body', (side) => ({ areas: labelled(offeredOn(side)) }))];

  const halvesOn = (side: Side) =>
    Object.entries(halves).map(([id, { name, parts }]) => [
      id,
      { displayValue: name, options: parts.map((part) => bodyAreas[side][part]) },
    ]);
  return [
    ofChild,
    coordinates('coordinates', key, 'body', (side) => ({ areas: Object.fromEntries(halvesOn(side)) })),
    ...Object.entries(halves).map(([id, { parts }]) =>
      coordinates('coordinates', `${key}.${id}`, id, (side) => ({
        areas: labelled(parts.map((part) => bodyAreas[side][part])),
      })),
    ),
  ];
}

function labelled(codes: string[]): SideRecord['areas'] {
  return Object.fromEntries(codes.map((code) => [code, { displayValue: names.get(code) ?? '', options: [code] }]));
}
