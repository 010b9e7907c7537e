import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { describeError } from '#/utils/src/logging/describe-error';

export const reportPhotoError = (error: unknown) => logExternals('Taking picture error', error);

export const reportRefError = () => logExternals('Taking picture error - missing ref');

export const reportDirectFileUploadError = (error: unknown) => logExternals('Direct file upload failed', error);

export function logExternals(errorMessage: string, errorData?: unknown): void {
  Container.getInstance(Ids.ChatExternals).notifyException({
    errorMessage,
    errorClass: 'camera',
    ...(errorData !== undefined && { error: errorData }),
  });
  Container.getInstance(Ids.PerformanceAnalytics).captureException(new Error(`Camera Error:${errorMessage}`), {
    contexts: { errorData: { message: messageOf(errorData) } },
  });
}

/** The message alone: a failed request also holds the photo and the address that permits its upload. */
export function messageOf(error: unknown): string {
  return error === undefined ? '' : String(describeError(error).message ?? '');
}
