import { readdirSync } from 'node:fs';
import { parse } from 'node:path';

/** What holds on the machine on which it was written, and not on every other. */
export default {
  meta: { name: 'machines' },
  rules: {
    'no-twin-by-case': {
      create: (context) => ({
        Program(program) {
          const { dir, name } = parse(context.filename);
          const names = readdirSync(dir).map((file) => parse(file).name);
          const twin = names.find((other) => other !== name && other.toLowerCase() === name.toLowerCase());
          if (!twin) return;
          context.report({ node: program, message: `A Mac or Windows takes it for '${twin}': rename one of them.` });
        },
      }),
    },
  },
};
