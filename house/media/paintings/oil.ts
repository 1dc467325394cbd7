import type { Random } from '../../seed/random';
import type { Texture } from '../studio/materials';

export type Hand = {
  /** Breadth of the broadest brush, in parts of the picture's height. */
  brush: number;
  /** 0 keeps to the drawing, 1 mixes freely. */
  freedom: number;
  /** How thickly the paint stands. */
  relief: number;
};

const bristles = 64;
/** Strokes narrower than so many pixels aren't drawn. */
const finest = 1.3;

/** How bright a pixel is, from 0 to 255. */
const tone = (data: Texture['data'], at: number) =>
  0.3 * data[at]! + 0.59 * data[at + 1]! + 0.11 * data[at + 2]!;

/**
 * Paints after a drawing as a painter does: first broadly, then with smaller brushes wherever the
 * canvas still differs from what it should show. Strokes follow the edges of things. The same
 * numbers fall for every size, so that a picture is the same large and small.
 */
export function painted(sketch: Texture, pixels: number, random: Random, hand: Hand): Texture {
  const width = Math.max(16, Math.round(pixels));
  const height = Math.max(16, Math.round((pixels * sketch.height) / sketch.width));
  const data = new Uint8ClampedArray(width * height * 3);
  const relief = new Float32Array(width * height);
  const comb = Float32Array.from({ length: bristles }, () => random.next() - 0.5);
  const seen = (x: number, y: number) => {
    const column = Math.min(sketch.width - 1, Math.max(0, (x * sketch.width) | 0));
    const row = Math.min(sketch.height - 1, Math.max(0, (y * sketch.height) | 0));
    return (row * sketch.width + column) * 3;
  };
  for (let y = 0, at = 0; y < height; y++)
    for (let x = 0; x < width; x++, at += 3) {
      const from = seen((x + 0.5) / width, (y + 0.5) / height);
      data[at] = sketch.data[from]!;
      data[at + 1] = sketch.data[from + 1]!;
      data[at + 2] = sketch.data[from + 2]!;
    }

  const stroke = (
    cx: number,
    cy: number,
    angle: number,
    long: number,
    thick: number,
    [red, green, blue]: readonly [number, number, number],
    start: number,
  ) => {
    // Single hairs show only where a stroke is broad enough.
    const coarse = Math.min(1, thick / 7);
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const reachX = Math.abs(cos) * long + Math.abs(sin) * thick;
    const reachY = Math.abs(sin) * long + Math.abs(cos) * thick;
    const [left, right] = [Math.max(0, Math.ceil(cx - reachX)), Math.min(width - 1, cx + reachX)];
    const [top, bottom] = [Math.max(0, Math.ceil(cy - reachY)), Math.min(height - 1, cy + reachY)];
    for (let y = top; y <= bottom; y++)
      for (let x = left; x <= right; x++) {
        const along = ((x - cx) * cos + (y - cy) * sin) / long;
        const across = ((y - cy) * cos - (x - cx) * sin) / thick + 0.18 * along * along;
        const edge = 1 - along * along * along * along - across * across;
        if (edge <= 0) continue;
        const hair = coarse * comb[((across + 1.2) * 14 + start) & (bristles - 1)]!;
        // Towards its end the brush runs dry and skips.
        const full = edge * 4 + hair * 1.6 - Math.max(0, along) * 0.9;
        const part = full <= 0 ? 0 : full >= 1 ? 1 : full;
        const light = 1 + hair * 0.16;
        const index = y * width + x;
        const at = index * 3;
        data[at]! += (red * light - data[at]!) * part;
        data[at + 1]! += (green * light - data[at + 1]!) * part;
        data[at + 2]! += (blue * light - data[at + 2]!) * part;
        relief[index]! +=
          (coarse * (0.5 + hair + 0.5 * (1 - Math.abs(across))) - relief[index]!) * part;
      }
  };

  const ratio = width / height;
  [1, 0.5, 0.26, 0.13].forEach((share, layer) => {
    const thick = hand.brush * share;
    if (thick * height < finest) return;
    const step = thick * (layer ? 1.25 : 1.5);
    for (let y = step / 2; y < 1 + step / 2; y += step)
      for (let x = step / 2; x < ratio + step / 2; x += step) {
        const [jx, jy, turn, shift] = [random.next(), random.next(), random.next(), random.next()];
        const px = (x + (jx - 0.5) * step) / ratio;
        const py = y + (jy - 0.5) * step;
        const from = seen(px, py);
        const spot =
          (Math.min(height - 1, Math.max(0, (py * height) | 0)) * width +
            Math.min(width - 1, Math.max(0, (px * width) | 0))) *
          3;
        const [red, green, blue] = [
          sketch.data[from]!,
          sketch.data[from + 1]!,
          sketch.data[from + 2]!,
        ];
        const wrong =
          Math.abs(red - data[spot]!) +
          Math.abs(green - data[spot + 1]!) +
          Math.abs(blue - data[spot + 2]!);
        if (layer && wrong < 26 + 30 * hand.freedom && shift > 0.12) continue;
        const reach = thick * 0.6;
        const dx =
          tone(sketch.data, seen(px + reach / ratio, py)) -
          tone(sketch.data, seen(px - reach / ratio, py));
        const dy =
          tone(sketch.data, seen(px, py + reach)) - tone(sketch.data, seen(px, py - reach));
        const isEdge = Math.abs(dx) + Math.abs(dy) > 14;
        const angle = isEdge
          ? Math.atan2(dx, -dy) + (turn - 0.5) * 0.3
          : (turn - 0.5) * (0.5 + hand.freedom);
        const mood = (shift - 0.5) * (16 + 26 * hand.freedom);
        const warm = (turn - 0.5) * 14 * hand.freedom;
        stroke(
          px * width,
          py * height,
          angle,
          thick * height * (isEdge ? 1.3 : 1.9),
          thick * height * 0.62,
          [red + mood + warm, green + mood, blue + mood - warm],
          (jx * 61) | 0,
        );
      }
  });

  // Touches too small for a brush at this size are taken over as they are.
  if (hand.brush * 0.13 * height < finest)
    for (let y = 0, at = 0; y < height; y++)
      for (let x = 0; x < width; x++, at += 3) {
        const from = seen((x + 0.5) / width, (y + 0.5) / height);
        const wrong = Math.abs(tone(sketch.data, from) - tone(data, at));
        if (wrong < 9 + 14 * hand.freedom) continue;
        for (let tint = 0; tint < 3; tint++)
          data[at + tint]! += (sketch.data[from + tint]! - data[at + tint]!) * 0.8;
      }

  // Light from the upper left catches the ridges of the paint.
  const strength = 42 * hand.relief;
  for (let y = 1; y < height; y++)
    for (let x = 1; x < width; x++) {
      const index = y * width + x;
      const slope = (relief[index]! * 2 - relief[index - 1]! - relief[index - width]!) * strength;
      for (let at = index * 3; at < index * 3 + 3; at++) data[at]! += slope;
    }
  return { width, height, data };
}
