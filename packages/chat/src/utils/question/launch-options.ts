import type { ServerOption } from '#/wire/src/messages/question';

/** What the question that opens a wizard or a disclaimer tells it. */
export type LaunchOptions = {
  memberId?: string;
  chatId?: string;
  caseId?: string;
  /** The message whose option it is. */
  askedBy?: string;
  metadata?: Record<string, unknown>;
  screenList?: string[];
  showActivity?: () => void;
  hideActivity?: () => void;
  /** For the search wizard. */
  options?: ServerOption[];
  /** For a disclaimer, in place of its own texts. */
  title?: string;
  body?: string;
};

/** Opens a flow, which later calls one of the two callbacks. */
export type Launcher = (
  parameters: LaunchOptions & { onDone: (result?: unknown) => void; onCancel: () => void },
) => unknown;
