import { Asset } from 'expo-asset';
import type { CSSProperties } from 'react';
import type { LightImageProps, LightTextProps, LightViewProps } from './light';

const box: CSSProperties = { display: 'flex', flexDirection: 'column', boxSizing: 'border-box' };

export const LightView = ({ style, children }: LightViewProps) => (
  <div style={{ ...box, ...(style as CSSProperties) }}>{children}</div>
);

export const LightText = ({ style, children }: LightTextProps) => (
  <div style={{ whiteSpace: 'pre-wrap', ...(style as CSSProperties) }}>{children}</div>
);

/** A picture of its own would show the browser's sign for a broken one when its file can't be had. */
export const LightImage = ({ source, size, isWhite }: LightImageProps) => (
  <div
    style={{
      width: size,
      height: size,
      background: `url("${Asset.fromModule(source as number).uri}") center / contain no-repeat`,
      filter: isWhite ? 'brightness(0) invert(1)' : undefined,
    }}
  />
);
