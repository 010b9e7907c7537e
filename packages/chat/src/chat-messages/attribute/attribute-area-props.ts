import type { AttributeValues } from '#/wire/src/messages/attribute';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';

export type AttributeAreaProps = InputAreaProps<typeof UIFooterTypes.ATTRIBUTE> & {
  /** Answers the question; without `contentful` the question's own goes back with it. */
  onValues: (values: AttributeValues, contentful?: Record<string, unknown>) => void;
};
