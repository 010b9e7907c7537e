/*
 * Checks the emitter's promises: failing listeners stay contained, one-time listeners hear one
 * emission, removal goes by identity, and token events are separate for each key.
 */
import {
  createEventTokenRefresh,
  Emitter,
  EVENT_LOGIN_DID_FINISH,
  EVENT_MESSAGE_DID_DELIVERED,
  waitOnce,
} from './events';

test('an event named "error" that nobody hears, or whose listener throws, stops nothing', () => {
  Emitter.emit('error', new Error('bundle missing'));
  const after = jest.fn();
  Emitter.once('error', () => {
    throw new Error('broken listener');
  });
  // Added after the listener that throws, so it is reached only because each call has its own try.
  Emitter.once('error', after);
  Emitter.emit('error', 'reason');
  expect(after).toHaveBeenCalledWith('reason');
});

test('each waiting sign-in flow learns of the next result only', async () => {
  const results = [waitOnce(EVENT_LOGIN_DID_FINISH), waitOnce(EVENT_LOGIN_DID_FINISH)];
  // Both one-time entries leave the list before they are called, so the second emission finds
  // nobody and both promises keep false.
  Emitter.emit(EVENT_LOGIN_DID_FINISH, false);
  Emitter.emit(EVENT_LOGIN_DID_FINISH, true);
  await expect(Promise.all(results)).resolves.toEqual([false, false]);
});

test('only the function that was added is removed', () => {
  const bubble = jest.fn();
  Emitter.addListener(EVENT_MESSAGE_DID_DELIVERED, bubble);
  // A different function, so the filter by identity leaves the added one in place.
  Emitter.removeListener(EVENT_MESSAGE_DID_DELIVERED, jest.fn());
  Emitter.emitEvent(EVENT_MESSAGE_DID_DELIVERED);
  Emitter.emitEvent(EVENT_MESSAGE_DID_DELIVERED, [1700000000000]);
  Emitter.removeListener(EVENT_MESSAGE_DID_DELIVERED, bubble);
  Emitter.emitEvent(EVENT_MESSAGE_DID_DELIVERED, []);
  // Emitting without a list calls the listener with no arguments; the last emission comes after
  // the removal and adds no call.
  expect(bubble.mock.calls).toEqual([[], [1700000000000]]);
});

test('token owners refresh independently', () => {
  const identity = jest.fn();
  Emitter.addListener(createEventTokenRefresh('identity'), identity);
  Emitter.emit(createEventTokenRefresh('main'), false, new Error('expired'));
  expect(identity).not.toHaveBeenCalled();
});
