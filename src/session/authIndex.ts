/** Everything about the sign-in, for screens; stores and services use the few operations of `auth`. */
export * from './authService';
export * from './authUtils';
