/** What a browser forgives and a phone doesn't. */
const valueOf = (style, name) => style.properties.find(({ key }) => key?.name === name)?.value;

export default {
  meta: { name: 'phone' },
  rules: {
    'no-relative-height': {
      create: (context) => ({
        ObjectExpression(style) {
          const height = valueOf(style, 'height');
          if (typeof height?.value !== 'string' || !height.value.endsWith('%')) return;
          if (valueOf(style, 'position')?.value === 'absolute') return;
          context.report({
            node: height,
            message:
              'In a frame without a height of its own this is as high as the screen or higher: fill the frame by an absolute style, or stretch.',
          });
        },
      }),
    },
  },
};
