import type { ServerMessage, ServerText } from '../chat';
import type { OfferItem } from '../payments';
import type { ServerOption, Wording } from './question';

/** A large button that opens a wizard. Only the first option counts. */
export type ImageButtonMessage = ServerMessage<{ display?: Wording; icon?: string; options?: ServerOption[] }>;

/** `animation_source` is the name of one of the app's animations, or an address. */
export type LottieWithTextMessage = ServerMessage<{ animation_source?: string; text?: Pick<ServerText, 'value'> }>;

export type PromoCardMessage = ServerMessage<OfferItem>;
