import type { TypedStartListening } from '@reduxjs/toolkit';
import type { RootState } from '../store/root-reducer';

export type StartListening = TypedStartListening<RootState>;

/** Follows actions beside the store, each after the reducers have applied it, for as long as the app runs. */
export type Worker = (startListening: StartListening) => void;
