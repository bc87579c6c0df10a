export const colors = {
  background: '#08100D',
  backgroundRaised: '#101713',
  surface: '#151D18',
  surfaceSoft: '#1D2721',
  surfaceMuted: '#263129',
  card: '#171F1B',
  cardAlt: '#202922',
  border: '#354237',
  borderBright: '#4EFF12',
  lime: '#4EFF12',
  limeSoft: '#B9FF8A',
  limeMuted: '#214C18',
  limeDeep: '#24C900',
  text: '#F5FAED',
  textSoft: '#D3DECA',
  muted: '#93A08F',
  mutedDark: '#667260',
  white: '#FFFFFF',
  black: '#030604',
  danger: '#FF885C',
  warning: '#FFCA5C',
  info: '#87F3FF',
  forest: '#F5FAED',
  grass: '#4EFF12',
  grassDeep: '#24C900',
  sage: '#93A08F',
  surfaceWarm: '#202922',
} as const;

export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, xxl: 24, xxxl: 32, huge: 44 } as const;

export const radius = { sm: 8, md: 14, lg: 18, xl: 26, xxl: 34 } as const;

/** The root layout loads these faces. Each has its weight in it: a `fontWeight` beside it would thicken it again. */
export const fonts = {
  display: 'Geist_700Bold',
  heading: 'Geist_600SemiBold',
  body: 'Geist_400Regular',
  bodyBold: 'Geist_500Medium',
  bodyExtraBold: 'Geist_600SemiBold',
  mono: 'Geist_500Medium',
} as const;

export const shadow = { elevation: 5 } as const;

/** Content grows no wider than this, and stays in the middle of wide windows. */
export const screen = { maxWidth: 560 } as const;
