/** Red, green and blue as amounts of light from 0 to 1. */
export type Rgb = readonly [number, number, number];

/** The light in each byte of a picture: screens show its square root. */
export const lightOf = Float32Array.from({ length: 256 }, (_, byte) => (byte / 255) ** 2);

/** A colour as written in style sheets, "#c29b40", as light. */
export const light = (hex: string): Rgb => {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255].map(
    (part) => lightOf[part]!,
  ) as unknown as Rgb;
};

const steps = 4096;
const brightest = 4;
/** Light to bytes; what is too bright fades softly into white, as on film. */
const exposed = Uint8Array.from({ length: steps + 1 }, (_, step) => {
  const amount = (step / steps) * brightest;
  const shown = amount < 0.6 ? amount : 0.6 + 0.4 * (1 - Math.exp((0.6 - amount) / 0.4));
  return Math.round(255 * Math.sqrt(shown));
});
export const expose = (amount: number) =>
  exposed[amount >= brightest ? steps : ((amount * steps) / brightest) | 0]!;
