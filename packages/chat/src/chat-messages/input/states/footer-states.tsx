/*
 * Lets the member pick a state on a wheel and posts it once it is allowed and the notices are
 * accepted. Each turn of the wheel is judged by judgeState, whose verdict can disable the button,
 * show a notice or both. Approving a state judges it first if the wheel hasn't reported it yet,
 * then runs the disclaimers, and only then answers.
 */
import { useEffect, useRef, useState } from 'react';
import { StatePicker } from '#/common-components/src/state-picker/state-picker';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { Emitter, EVENT_CHAT_FOOTER_CHANGE } from '#/utils/src/events/events';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { StateValidation } from '#/wire/src/messages/input';
import type { StateOption } from '#/wire/src/states';
import { FooterVisibilityState } from '../../../constants';
import { launchDisclaimer, PLEXA_DISCLAIMER } from '../../../utils/question/launch-disclaimer';
import { InputArea } from '../input-area';
import type { TypedAreaProps } from '../typed-area-props';
import { judgeState, type Verdict } from './judge-state';

/** The wheel for the state that the member is in, which says at once where there are no clinicians. */
export function FooterStates({ data, onAnswer }: TypedAreaProps) {
  const [{ isRefused, notice }, setVerdict] = useState<Verdict>({});
  const { options = [], defaultValue, validation } = data ?? {};
  // Holds the state last reported by the wheel, starting with the default, matched by its display
  // name, or else with the first option. As a ref it can be read by `approve` without waiting for
  // a render.
  const settled = useRef(options.find(({ display }) => display === defaultValue?.display) ?? options[0]);
  // Wrapped once for the life of the component; a new wrapper on each render would know nothing of
  // a run still in progress.
  const [accept] = useState(() => oneRunAtATime(acceptDisclaimers));

  useEffect(() => {
    const onFooterChange = (visibility: number) => {
      // When the footer is shown again, the refusal is lifted while its notice stays readable.
      if (visibility === FooterVisibilityState.Shown) setVerdict(({ notice }) => ({ notice }));
    };
    Emitter.addListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
    return () => Emitter.removeListener(EVENT_CHAT_FOOTER_CHANGE, onFooterChange);
  }, []);

  const turnTo = (option: StateOption | undefined): Verdict => {
    // An index outside the options gives no state, and with it an empty verdict that clears the
    // earlier notice.
    const verdict = option ? judgeState(option, validation) : {};
    settled.current = option;
    setVerdict(verdict);
    // Returned as well as stored, since `approve` needs the verdict before the next render.
    return verdict;
  };

  const approve = async (option: StateOption) => {
    // The button also takes a row on which the wheel has not yet settled.
    if (option.value !== settled.current?.value && turnTo(option).isRefused) return;
    // A notice alone doesn't stop the answer; only a refusal or a declined disclaimer does.
    if (await accept(option, validation)) onAnswer({ type: NetworkMessageTypes.ANSWER, data: { ...option } });
  };

  if (!data) return null;
  return (
    <InputArea isBare>
      <StatePicker
        options={options}
        selectedValue={defaultValue}
        disabled={isRefused}
        error={notice}
        onItemChanged={(index) => turnTo(options[index])}
        onItemApproved={(option) => void approve(option)}
      />
    </InputArea>
  );
}

async function acceptDisclaimers({ value }: StateOption, validation: StateValidation = {}): Promise<boolean> {
  const { askConsentForStates, popupTitle, popupBody, chatType } = validation;
  try {
    // The notice for the state comes first, with its own texts. In primary care the general one
    // follows, so a listed state needs two acceptances, and declining the first skips the second.
    if (askConsentForStates?.includes(value)) {
      const texts = { title: popupTitle?.resolved?.value, body: popupBody?.resolved?.value };
      await launchDisclaimer(PLEXA_DISCLAIMER, texts);
    }
    if (chatType === 'primary_care') await launchDisclaimer(PLEXA_DISCLAIMER);
    return true;
  } catch {
    // The member has declined, and the wheel stays for another try.
    return false;
  }
}
