import type { ComponentType } from 'react';
import { device } from '#/platform/src/device';
import { NetworkMessageTypes } from '#/wire/src/chat';
import { AttributeSubtypes } from '#/wire/src/messages/attribute';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';
import { Attribute } from './attribute';
import type { AttributeAreaProps } from './attribute-area-props';
import type { AttributeQuestion } from './attribute-converter';
import { AttributesIcons } from './attributes-icons';
import { LocationAttribute } from './body-map/location-attribute';
import { WheelAttribute } from './wheel-attribute';

/** Older versions of Android can't draw the body map. */
const BODY_MAP_API_LEVEL = 23;

/** How a symptom is: the input area that suits the question, and the one record that all of them answer with. */
export function AttributeFooter(props: InputAreaProps<typeof UIFooterTypes.ATTRIBUTE>) {
  const { _id, symptomShortCode, attributeShortCode, contentContext: context, onAnswer } = props;
  const onValues: AttributeAreaProps['onValues'] = (values, contentful = props.contentful) => {
    const data = { [symptomShortCode]: { [attributeShortCode]: values } };
    onAnswer(_id, { type: NetworkMessageTypes.ATTRIBUTE, data, context, contentful });
  };
  const Area = areaFor(props);
  return <Area {...props} onValues={onValues} />;
}

function areaFor({ attributeSubtype, iconsOptions }: AttributeQuestion): ComponentType<AttributeAreaProps> {
  switch (attributeSubtype) {
    case AttributeSubtypes.LOCATION:
    case AttributeSubtypes.FULL_LOCATION:
      return (device.apiLevel ?? BODY_MAP_API_LEVEL) < BODY_MAP_API_LEVEL ? LocationList : LocationAttribute;
    case AttributeSubtypes.CONTINUOUS:
    case AttributeSubtypes.WHEEL:
    case AttributeSubtypes.HEIGHT:
      return iconsOptions ? AttributesIcons : WheelAttribute;
    default:
      return iconsOptions ? AttributesIcons : Attribute;
  }
}

function LocationList(props: AttributeAreaProps) {
  return <Attribute {...props} openListTitle={undefined} />;
}
