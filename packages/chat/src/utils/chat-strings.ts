import { Container } from '#/services/src/container';
import type { ContentContext, ContentVariables } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';

const content = () => Container.getInstance(Ids.Content);

/** The chat's fixed texts. They are read at each use, since they follow the language and the active member. */
export const ChatStrings = {
  get NONE_OF_THE_ABOVE() {
    return content().getString('chat.answer.none_of_the_above', '');
  },
  get DONE() {
    return ChatStrings.done();
  },
  get NO_ANSWER() {
    return ChatStrings.noAnswer();
  },
  get TAP_TO_RESPOND() {
    return content().getString('chat_screen.tapToRespond', '');
  },
  get YES() {
    return content().getString('common.yes', '');
  },
  get NO() {
    return content().getString('common.no', '');
  },
  get OK() {
    return content().getString('common.ok', '');
  },
  done(defaultText = '', variables?: ContentVariables, context?: ContentContext): string {
    return content().getString('common.done', defaultText, variables, context);
  },
  noAnswer(defaultText = '', variables?: ContentVariables, context?: ContentContext): string {
    return content().getString('common.noanswer', defaultText, variables, context);
  },
};
