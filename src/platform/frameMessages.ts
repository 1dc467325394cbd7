type Readers = { onHeight?: (height: number) => void; onMessage?: (text: string) => void };

/** A page that sends a bare number tells the height of its content. */
export function readFrameMessage(text: string, { onHeight, onMessage }: Readers): void {
  const height = Number(text);
  if (text !== '' && Number.isFinite(height)) onHeight?.(height);
  else onMessage?.(text);
}
