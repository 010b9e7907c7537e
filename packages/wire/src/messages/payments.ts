import type { ServerMessage } from '../chat';

/** Asks for a payment. The products go to the checkout as they are. */
export type PaymentsRequestMessage = ServerMessage<{ products?: unknown }>;
