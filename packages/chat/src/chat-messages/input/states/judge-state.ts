import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import type { StateValidation } from '#/wire/src/messages/input';
import type { StateOption } from '#/wire/src/states';

export interface Verdict {
  isRefused?: boolean;
  notice?: { title?: string; body?: string };
}

/** Whether a state may be chosen, and what the member is told about it. A refusal without its texts is left to the server. */
export function judgeState({ value }: StateOption, validation: StateValidation = {}): Verdict {
  const content = Container.getInstance(Ids.Content);
  const { whiteListEmployees, error, forceReceivedWhiteListValidation } = validation;
  const bodyKey = error?.body?.value;
  const received = () => ({ title: error?.title, body: bodyKey && content.getLongString(runtimeKey(bodyKey)) });

  if (!whiteListEmployees) {
    return isValid(validation, value) || !bodyKey ? {} : { isRefused: true, notice: received() };
  }
  const listed = whiteListEmployees.find(({ code }) => code === value);
  if (!listed) {
    if (!bodyKey) return {};
    return {
      isRefused: true,
      notice: { title: error?.title || 'Invalid State', body: content.getString(runtimeKey(bodyKey)) },
    };
  }
  if (!listed.isEmployeeOnly) return {};
  if (forceReceivedWhiteListValidation) return { notice: received() };
  const title = content.getString('primary.care.which_state.employee_only.title');
  return { notice: { title, body: content.getLongString('primary.care.which_state.employee_only.body') } };
}

/** Beside a list for employees, the white list holds records in place of codes. */
export function isValid(validation: StateValidation | undefined, value: string | undefined): boolean {
  if (!validation?.whiteList) return true;
  return validation.whiteList.some((entry) =>
    validation.whiteListEmployees ? typeof entry === 'object' && entry.value === value : entry === value,
  );
}
