import { mapError } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';

/** Why something is missing, beside the button that tries again. */
export const retryMessage = (error: unknown): string =>
  mapError(error, StringConstants.unknownError());
