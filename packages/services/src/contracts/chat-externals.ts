import type { ChatStartRecord } from '#/wire/src/chat';
import type { LoginMode, LoginOrigin, SubmitPhone, SubmitResult } from './login';

export interface ErrorReport {
  error?: unknown;
  errorMessage?: string;
  errorClass?: string;
  /** Names the reporting place, "utils/src/locale/fetch-geo". */
  context?: string;
}

/** They reach the logs as they are: never a token, code, password or health answer. */
export type ReportFields = Record<string, string | number | boolean | null | undefined>;

/** Implemented in `app/src/services/chat/chat-externals-bridge`. */
export interface ChatExternals {
  /** Never fails. */
  notifyException(report: ErrorReport, extra?: ReportFields): void;
  notifyLog(report: ErrorReport, extra?: ReportFields): void;
  /** Opens the chat in which a partner's member logs in again. */
  getLoginStartingMessages(): Omit<ChatStartRecord, 'id' | 'chief_case_id' | 'subject' | 'plm'>;
  /** Resolves when all that has been published is in use, or could not be had. */
  fetchNewestContent(): Promise<void>;
  finalizeOnboarding(options?: { searchOnMount?: boolean }): void;
  onSubmitEmail(mode: LoginMode, secondary: LoginOrigin, email: string, showPopup?: boolean): Promise<SubmitResult>;
  onSubmitPhone: SubmitPhone;
}
