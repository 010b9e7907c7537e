import type { ServerOption } from '#/wire/src/messages/question';
import { say } from '../../chats/say';
import { type Interview, type Question, text } from '../script';
import { answer } from './choices';

/** By its code, what a member may have come for. */
interface Reason {
  code: string;
  name: string;
}

/** One of these reasons for care: its interview takes over. */
export function reasonChoice(prompt: string, reasonsFor: (interview: Interview) => Reason[]): Question {
  const optionsFor = (interview: Interview) => reasonsFor(interview).map(toOption);
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({ type: 'question', subtype: 'button', data: { options: optionsFor(interview) } }),
    ],
    read({ data }, interview) {
      const chosen = optionsFor(interview).find(({ value }) => value && value === data?.value);
      return chosen && [String(chosen.value)];
    },
    samples: (interview) =>
      optionsFor(interview).flatMap(({ value, display }) => (value ? answer(value, String(display)) : [])),
  };
}

/** A refill has a chat of its own, which is begun on its own page. */
function toOption({ code, name }: Reason): ServerOption {
  if (code !== 'prescription_refill') return { value: code, display: name };
  return { display: name, valueHandler: { type: 'navigation', data: { subtype: 'rx_triage' } } };
}
