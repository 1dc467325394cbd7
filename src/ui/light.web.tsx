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

export const LightImage = ({ source, size, isWhite }: LightImageProps) => (
  <img
    src={Asset.fromModule(source as number).uri}
    alt=""
    width={size}
    height={size}
    style={{ objectFit: 'contain', filter: isWhite ? 'brightness(0) invert(1)' : undefined }}
  />
);
