import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { messagesAfter, nextToken } from './live-messages';

test('a request for messages that don’t come is answered in time, also when memory is tidied up meanwhile', async () => {
  setFlagsFromString('--expose-gc');
  const answer = messagesAfter(nextToken(), ['quiet'], new AbortController().signal, 100);
  await new Promise(setImmediate);
  runInNewContext('gc')();
  expect(await answer).toEqual([]);
});
