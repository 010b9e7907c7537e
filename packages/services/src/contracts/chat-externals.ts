import type { ChatStartRecord } from '#/wire/src/chat';
import type { LoginMode, LoginOrigin, SubmitResult } from './login';

export interface ErrorReport {
  error?: unknown;
  errorMessage?: string;
  errorClass?: string;
  /** Names the reporting place, "utils/src/locale/fetch-geo". */
  context?: string;
}

export interface ChatExternals {
  /** Never fails. */
  notifyException(report: ErrorReport, extra?: Record<string, unknown>): void;
  notifyLog(report: ErrorReport, extra?: Record<string, unknown>): void;
  /** Opens the chat in which a partner's member logs in again. */
  getLoginStartingMessages(): Omit<ChatStartRecord, 'id' | 'chief_case_id' | 'subject' | 'plm'>;
  finalizeOnboarding(options?: { searchOnMount?: boolean }): void;
  onSubmitEmail(mode: LoginMode, secondary: LoginOrigin, email: string, showPopup?: boolean): Promise<SubmitResult>;
  onSubmitPhone(
    mode: LoginMode,
    secondary: LoginOrigin,
    phone: string,
    dialCode?: string,
    showPopup?: boolean,
    byVoiceCall?: boolean,
  ): Promise<SubmitResult>;
}
