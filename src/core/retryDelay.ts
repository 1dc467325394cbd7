const shortest = 5000;

/** The wait after so many failures in a row: none at first, then 5 seconds, growing to 30 or more. */
export const retryDelay = (failures: number, longest = 30_000): number =>
  failures <= 1
    ? 0
    : Math.min(longest, shortest * 1.5 ** (failures - 2)) * (0.9 + 0.2 * Math.random());
