import type { Action } from '../actionTypes';

/** What each type of action does to a value; the handler knows the payload that its type carries. */
type Handlers<State> = Record<string, (state: State, payload: never, action: Action) => State>;

/** Gives the very same value for an action without a handler, so that nobody redraws for it. */
export const reducer =
  <State>(initial: State, handlers: Handlers<State>) =>
  (state: State = initial, action: Action): State =>
    Object.hasOwn(handlers, action.type)
      ? handlers[action.type]!(state, action.payload as never, action)
      : state;

/** A value that is whatever one action last brought. */
export const payloadOf = <State>(type: string, initial: State) =>
  reducer<State>(initial, { [type]: (_, payload: State) => payload });

type RequestStatus = { error: boolean; isFetching: boolean; success: boolean };

const idle: RequestStatus = { error: false, isFetching: false, success: false };

export const requestStatus = (types: { request: string; success: string; failure: string }) =>
  reducer(idle, {
    [types.request]: () => ({ ...idle, isFetching: true }),
    [types.success]: () => ({ ...idle, success: true }),
    [types.failure]: () => ({ ...idle, error: true }),
  });
