import { decrementZelkMdCounter, incrementZelkMdCounter } from '../../actions/chats';
import { getZelkMdCounter } from '../../store/chats/chats-selectors';
import { dispatch, getState } from '../../store/store-holder';
import { isIsraeliUser } from '../../store/user/user-selectors';
import { activateAppLoginLock, deactivateAppLoginLock } from '../idle/login-lock';

// While a user in Israel talks to the doctor service, nobody logs them out for sitting still. Sessions may overlap.

export function openZelkMd(): void {
  const state = getState();
  if (!isIsraeliUser(state)) return;
  if (getZelkMdCounter(state) === 0) deactivateAppLoginLock();
  dispatch(incrementZelkMdCounter());
}

export function closeZelkMd(): void {
  const state = getState();
  const open = getZelkMdCounter(state);
  if (!isIsraeliUser(state) || open === 0) return;
  if (open === 1) activateAppLoginLock();
  dispatch(decrementZelkMdCounter());
}
