/** What the screen kit decides once, for all screens. */
export default {
  meta: { name: 'kit' },
  rules: {
    'no-own-type': {
      create: (context) => ({
        Property(property) {
          if (!['fontSize', 'fontFamily'].includes(property.key.name)) return;
          context.report({ node: property, message: 'Say what the text is: <Text look="caption">.' });
        },
      }),
    },
  },
};
