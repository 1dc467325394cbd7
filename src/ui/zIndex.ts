/** Stacking levels within a screen. */
export const ZIndex = {
  ThirdBelow: -3,
  SecondBelow: -2,
  FirstBelow: -1,
  Base: 0,
  FirstAbove: 1,
  SecondAbove: 2,
  ThirdAbove: 3,
  BelowHeader: 10,
  Header: 20,
  AboveHeader: 30,
  Backdrop: 40,
  Modal: 50,
  OverlayAll: 100,
} as const;
