/** A movement that repeats without end. */
export type Loop = {
  transform: 'rotate' | 'translateX';
  /** Where it begins and ends. */
  range: string[] | number[];
  /** How far along it stands still while the system asks for less motion, from 0 to 1. */
  rest: number;
  /** In ms. */
  duration: number;
  easing: 'linear' | 'ease-in-out';
};
