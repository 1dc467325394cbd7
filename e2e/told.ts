type Told = { event?: string; name?: string; properties?: Record<string, unknown> };

/** What analytics have heard so far. What still waits to be told is told when the page is left. */
export const toldEvents = async (house: string): Promise<Told[]> =>
  (await fetch(`${house}/collector/events`)).json() as Promise<Told[]>;
