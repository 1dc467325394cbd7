/*
 * Sends the password change request and turns every outcome into a Result, so callers check it
 * instead of catching. A refusal carries the HTTP status as text, such as '429'; a request that
 * gets no reply is reported and gives a fixed message.
 */
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import * as AppEnvironment from '@/core/settings/environment';
import { withTimeLimit } from '@/core/timeLimit';

const limit = 30_000;

/** Has the identity provider mail the client a link to a new password. */
export async function triggerChangePassword(
  accessToken: string,
  email: string,
): Promise<Result<undefined, string>> {
  try {
    // Fetch rejects once its signal aborts, so a request cut off that way ends in the catch below.
    const { ok, status } = await withTimeLimit(limit, (signal) =>
      fetch(`${AppEnvironment.getAuth0DomainUrl()}/dbconnections/change_password`, {
        method: 'POST',
        headers: { Authorization: `Bearer ${accessToken}`, 'Content-Type': 'application/json' },
        body: JSON.stringify({
          client_id: AppEnvironment.getAuth0ClientId(),
          email,
          password: '',
          connection: AppEnvironment.getAuth0DbConnectionName(),
        }),
        signal,
      }),
    );
    // Fetch resolves for error statuses too, so a refusal is returned here without being reported.
    return ok ? success(undefined) : failure(String(status));
  } catch (error) {
    captureException(
      error,
      'Error when trying to change password',
      'error',
      undefined,
      codeLocation('ThirdPartyAPI-Calvoro', 'triggerChangePassword'),
    );
    return failure('Unknown error');
  }
}
