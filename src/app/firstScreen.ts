let tell: () => void;

/**
 * Resolves once the splash and the intro have given way. What would be opened over them (links,
 * pressed notifications) has to wait, or it would vanish with them.
 */
export const firstScreen = new Promise<void>((resolve) => {
  tell = resolve;
});

export const firstScreenIsShown = (): void => tell();
