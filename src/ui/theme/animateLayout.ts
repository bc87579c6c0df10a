import { LayoutAnimation } from 'react-native';

/** What the next drawing moves, adds or takes away does so within that time, in ms. */
export const animateLayout = (duration = 240) =>
  LayoutAnimation.configureNext(LayoutAnimation.create(duration, 'easeInEaseOut', 'opacity'));
