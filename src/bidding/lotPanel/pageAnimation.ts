/** How a lot's page comes in when the client turns to the lot before or after it. */
export type PageAnimation = {
  animationType: 'slideInLeft' | 'slideInRight';
  animationDuration: number;
};

const from = { slideInLeft: '-100%', slideInRight: '100%' } as const;

/** The style of a view that comes in with the page; nothing on a page that wasn't turned to. */
export const entranceOf = (animation: PageAnimation | undefined) =>
  animation && {
    animationName: { from: { transform: [{ translateX: from[animation.animationType] }] } },
    animationDuration: animation.animationDuration,
  };
