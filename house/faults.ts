/** Trouble ordered at the desk: it strikes the next requests that it fits, then is used up. */
export type Fault = {
  /** A GraphQL operation's name, "subscribe", "event" for those of sale rooms, or the beginning of a path. */
  target: string;
  /**
   * "fail" answers with an error status, "error" with a GraphQL error, "deny" does the work and
   * answers with such an error all the same, "delay" waits first,
   * "drop" closes the connection unheard, "lose" does the work and closes the connection, "hold"
   * does the work at once and answers late, "half" breaks off in the middle of the answer, "empty"
   * answers with an object that holds nothing.
   */
  effect: 'fail' | 'error' | 'deny' | 'delay' | 'drop' | 'lose' | 'hold' | 'half' | 'empty';
  /** With "error": this optional field of a type, as `Lot.currentBid`, fails alone. */
  field?: string;
  times: number;
  status?: number;
  message?: string;
  milliseconds?: number;
};

export function createFaults() {
  let ordered: Fault[] = [];

  return {
    list: () => ordered,
    order(fault: Fault) {
      ordered.push(fault);
    },
    clear() {
      ordered = [];
    },
    take(fits: (target: string) => boolean): Fault | undefined {
      const fault = ordered.find(({ target }) => fits(target));
      if (fault && --fault.times <= 0) ordered = ordered.filter((other) => other !== fault);
      return fault;
    },
  };
}

export const lateness = ({ milliseconds = 3000 }: Fault) =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

type Answer = { data?: unknown; errors?: readonly unknown[] };

/** A GraphQL answer in which one field could not be had, wherever it stands. */
export function withoutField({ data, errors = [] }: Answer, { field, message }: Fault): Answer {
  const failures: unknown[] = [];
  const look = (value: unknown, path: (string | number)[]): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) return value.map((entry, index) => look(entry, [...path, index]));
    const type = '__typename' in value ? value.__typename : '';
    return Object.fromEntries(
      Object.entries(value).map(([name, inner]) => {
        const place = [...path, name];
        if (`${type}.${name}` !== field) return [name, look(inner, place)];
        failures.push({ message: message ?? 'Out of order', path: place });
        return [name, null];
      }),
    );
  };
  const rest = look(data, []);
  return failures.length > 0 ? { data: rest, errors: [...errors, ...failures] } : { data, errors };
}

/** Lets a fault strike a piece of work. A connection that closes is `Response.error()`. */
export async function withFault(
  fault: Fault | undefined,
  work: () => Response | Promise<Response>,
): Promise<Response> {
  switch (fault?.effect) {
    case 'fail':
      return new Response(fault.message ?? 'Out of order', { status: fault.status ?? 500 });
    case 'error':
      if (fault.field) {
        return Response.json(withoutField((await (await work()).json()) as Answer, fault));
      }
      return Response.json({ errors: [{ message: fault.message ?? 'Out of order' }] });
    case 'deny':
      await work();
      return withFault({ ...fault, effect: 'error' }, work);
    case 'drop':
      return Response.error();
    case 'delay':
      await lateness(fault);
      return work();
    case 'hold': {
      const answer = await work();
      await lateness(fault);
      return answer;
    }
    case 'half': {
      const answer = await work();
      const text = await answer.text();
      return new Response(text.slice(0, text.length / 2), answer);
    }
    case 'empty':
      return Response.json({ data: null });
    case 'lose':
      await work();
      return Response.error();
    default:
      return work();
  }
}
