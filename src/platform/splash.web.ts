/** The picture is part of `public/index.html`, and goes by itself when the app first draws, unless it is held. */
export const holdSplash = () => document.body.classList.add('starting');
export const releaseSplash = () => document.body.classList.remove('starting');

export const PICTURE_DELAY: number = 0;
