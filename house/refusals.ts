/** Why a form was refused, unless its page says no more than before, and what had been filled in. */
type Refusal = { error?: string; values?: Record<string, string> };

/** So many are remembered: whoever goes back further finds an empty form. */
const most = 1000;

/**
 * A browser can't go back to a page that answers a form: it would have to send the form once more. So
 * the answer to a refused one leads to the form's own page, which finds here what it has to say.
 */
export function createRefusals() {
  const kept = new Map<string, Refusal>();
  return {
    refuse(form: URL, refusal: Refusal): Response {
      const id = crypto.randomUUID();
      kept.set(id, refusal);
      for (const oldest of kept.keys()) if (kept.size > most) kept.delete(oldest);
      const page = new URL(form);
      page.searchParams.set('refused', id);
      return new Response(null, {
        status: 303,
        headers: { location: page.pathname + page.search },
      });
    },
    of: (page: URL): Refusal | undefined => kept.get(page.searchParams.get('refused') ?? ''),
  };
}
