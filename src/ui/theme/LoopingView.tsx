import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

import { type Loop } from './loop';
import { useReduceMotion } from './useReduceMotion';

type LoopingViewProps = PropsWithChildren<{ loop: Loop; style: StyleProp<ViewStyle> }>;

const easings = { linear: Easing.linear, 'ease-in-out': Easing.inOut(Easing.ease) };

export function LoopingView({ loop, style, children }: LoopingViewProps) {
  const { transform, range, rest, duration, easing } = loop;
  const isReduced = useReduceMotion();
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    progress.setValue(isReduced ? rest : 0);
    const run = { toValue: 1, duration, easing: easings[easing], useNativeDriver: true };
    const movement = Animated.loop(Animated.timing(progress, run));
    if (!isReduced) movement.start();
    return () => movement.stop();
  }, [progress, isReduced, rest, duration, easing]);

  const place = progress.interpolate({ inputRange: [0, 1], outputRange: range });
  const moved = transform === 'rotate' ? { rotate: place } : { translateX: place };
  return <Animated.View style={[style, { transform: [moved] }]}>{children}</Animated.View>;
}
