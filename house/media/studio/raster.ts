/** Triangles that share corners. The nearer a corner is, the greater its `near`; it is above 0. */
type Net = {
  /** Three numbers of corners for each triangle. */
  triangles: Uint32Array;
  x: Float32Array;
  y: Float32Array;
  near: Float32Array;
};

/** For each pixel how near the nearest triangle is (0 is none), and which. */
type Cover = { width: number; height: number; near: Float32Array; owner: Int32Array };

export const empty = (width: number, height: number): Cover => ({
  width,
  height,
  near: new Float32Array(width * height),
  owner: new Int32Array(width * height),
});

/** Lays the triangles over the pixels, in place of what was there. */
export function cover({ width, height, near, owner }: Cover, net: Net) {
  near.fill(0);
  owner.fill(-1);
  const { triangles, x, y } = net;
  for (let first = 0; first < triangles.length; first += 3) {
    let a = triangles[first]!;
    let b = triangles[first + 1]!;
    let c = triangles[first + 2]!;
    if (y[a]! > y[b]!) [a, b] = [b, a];
    if (y[b]! > y[c]!) [b, c] = [c, b];
    if (y[a]! > y[b]!) [a, b] = [b, a];
    const [ax, ay, bx, by, cx, cy] = [x[a]!, y[a]!, x[b]!, y[b]!, x[c]!, y[c]!];
    const top = Math.max(0, Math.ceil(ay - 0.5));
    const bottom = Math.min(height, Math.ceil(cy - 0.5));
    const area = (bx - ax) * (cy - ay) - (cx - ax) * (by - ay);
    if (top >= bottom || area === 0) continue;
    const [an, bn, cn] = [net.near[a]!, net.near[b]!, net.near[c]!];
    // How `near` changes from pixel to pixel and from row to row.
    const across = ((bn - an) * (cy - ay) - (cn - an) * (by - ay)) / area;
    const down = ((cn - an) * (bx - ax) - (bn - an) * (cx - ax)) / area;
    const long = (cx - ax) / (cy - ay);
    for (let row = top; row < bottom; row++) {
      const at = row + 0.5;
      const one = ax + (at - ay) * long;
      const other =
        at < by
          ? ax + ((at - ay) * (bx - ax)) / (by - ay)
          : bx + ((at - by) * (cx - bx)) / (cy - by || 1);
      const left = Math.max(0, Math.ceil((one < other ? one : other) - 0.5));
      const right = Math.min(width, Math.ceil((one < other ? other : one) - 0.5));
      let value = an + (left + 0.5 - ax) * across + (at - ay) * down;
      for (let index = row * width + left; index < row * width + right; index++) {
        if (value > near[index]!) {
          near[index] = value;
          owner[index] = first;
        }
        value += across;
      }
    }
  }
}
