import { hasChat, longConversation, opensChat } from '../../../e2e/harness/chat';
import type { Person } from '../../../e2e/harness/person';
import { DOCTOR, getsFrames, isCalledByVideo, opensLobby } from '../../../e2e/harness/video-call';
import { asMember, JERK, NO_JERK } from '../as-member';
import { scrollBack } from '../chat/scroll-back';
import type { Figure } from '../figure';
import { SPEED } from '../long-list/scroll-to-end';
import type { Yard } from '../yard';

const WATCHED_FOR = 3000;

export function videoCallFigures(yard: Yard): Figure[] {
  const figure = asMember(yard);
  return [
    figure(`a running call, and then small over a chat that scrolls at ${SPEED} points a second`, NO_JERK, running),
  ];
}

/** Both ends of the call run on this machine. */
async function running(person: Person): Promise<string> {
  const visit = { visitType: 'virtual_doctor', status: 'in_progress' };
  const chatId = await hasChat(person, 'ana', longConversation(300), visit);
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  await isCalledByVideo(person, chatId);
  const fetched: string[] = [];
  person.page.on('request', (request) => {
    if (request.resourceType() === 'script') fetched.push(request.url());
  });
  await opensLobby(person);
  await person.presses(/^Join$/);
  await getsFrames(person.page, DOCTOR);
  const full = await person.page.evaluate(async (duration) => {
    const times: number[] = [];
    const start = await new Promise<number>(requestAnimationFrame);
    for (let before = start; before - start < duration; ) {
      const now = await new Promise<number>(requestAnimationFrame);
      times.push(now - before);
      before = now;
    }
    return times;
  }, WATCHED_FOR);
  await person.presses('Minimize');
  const small = (await scrollBack(person.page, 'Message 1.')).map(({ milliseconds }) => milliseconds);
  const describe = (times: number[]) =>
    `longest frame ${Math.round(Math.max(...times))} ms, ${times.filter((time) => time > JERK).length} of ${times.length} over ${JERK} ms`;
  return `${describe(full)}; small: ${describe(small)}; scripts fetched for the call's screens: ${fetched.length}`;
}
