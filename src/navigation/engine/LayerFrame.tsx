import type { ReactNode } from 'react';

export type LayerFrameProps = {
  /** A root or a modal, with everything pushed on it. */
  children: ReactNode;
  isModal: boolean;
  isInFront: boolean;
  /** Nothing of it is in sight. */
  isCovered: boolean;
  label?: string;
};

/** Phones keep fingers and screen readers in the modal that is in front by themselves. */
export const LayerFrame = ({ children }: LayerFrameProps) => children;
