import { getItem, removeItem, setItem } from '@/platform/keyValueStore';
import { onResume } from '@/core/onResume';

const ignore = () => undefined;

/**
 * What a server must hear although the client has gone. When it can't be told, that is made up for as
 * soon as the connection or the app is back, even after a restart.
 */
export function createDebt<Answer>(
  key: string,
  /** The token is that of the client who has just gone. */
  tell: (limit: number, accessToken?: string) => Promise<Answer>,
) {
  const cancel = (): Promise<void> => removeItem(key).catch(ignore);

  /** Fails when the server has not heard it within so many milliseconds. */
  async function pay(limit: number, accessToken?: string): Promise<Answer> {
    await setItem(key, 'true').catch(ignore);
    const answer = await tell(limit, accessToken);
    await cancel();
    return answer;
  }

  let settling: Promise<void> | undefined;
  async function payIfOwed(): Promise<void> {
    const owed = await getItem(key).catch(ignore);
    if (owed === 'true') await pay(8000).catch(ignore);
  }
  /** Resolves when nothing is owed any more, or the server can't be reached. */
  function settle(): Promise<void> {
    settling ??= payIfOwed().finally(() => {
      settling = undefined;
    });
    return settling;
  }

  return {
    pay,
    settle,
    cancel,
    keepSettled: (): void => {
      void settle();
      onResume(() => void settle());
    },
  };
}
