const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join, resolve } = require('node:path');

const project = resolve(__dirname, '..');
const vendor = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const whole = {
  font: `${vendor}/Fonts/MaterialCommunityIcons.ttf`,
  glyphs: `${vendor}/glyphmaps/MaterialCommunityIcons.json`,
};

/** Every text in the app's code that is the name of an icon. Some mean something else, and cost a glyph each. */
function namesIn(folder, glyphs) {
  const files = readdirSync(folder, { recursive: true }).filter((file) => /(?<!\.test)\.tsx?$/.test(file));
  const texts = files.flatMap(
    (file) => readFileSync(join(folder, file), 'utf8').match(/(?<=['"])[a-z0-9-]+(?=['"])/g) ?? [],
  );
  return [...new Set(texts)].filter((text) => Object.hasOwn(glyphs, text)).sort((a, b) => (a < b ? -1 : 1));
}

/** The icon font with those glyphs alone that the app draws, and their names: a thirtieth of the whole. */
exports.iconFiles = () => {
  // Whoever works on the app names others while it runs.
  if (process.env.ALL_ICONS) return whole;

  const glyphs = JSON.parse(readFileSync(join(project, whole.glyphs), 'utf8'));
  const names = namesIn(join(project, 'src'), glyphs);
  const content = createHash('sha256').update(JSON.stringify(names)).digest('hex').slice(0, 12);
  const folder = `node_modules/.cache/icons/${content}`;
  const made = { font: `${folder}/MaterialCommunityIcons.ttf`, glyphs: `${folder}/MaterialCommunityIcons.json` };
  if (existsSync(join(project, made.glyphs))) return made;

  const { Font, Glyph, parse } = require('opentype.js');
  const { buffer } = new Uint8Array(readFileSync(join(project, whole.font)));
  const font = parse(buffer);
  const { ascender, descender, unitsPerEm } = font;
  const kept = names.map((name) => font.charToGlyph(String.fromCodePoint(glyphs[name])));
  const missing = new Glyph({ name: '.notdef', unicode: 0, advanceWidth: unitsPerEm, path: font.glyphs.get(0).path });
  const some = new Font({
    familyName: 'Material Design Icons',
    styleName: 'Regular',
    unitsPerEm,
    ascender,
    descender,
    glyphs: [missing, ...new Set(kept)],
  });
  mkdirSync(join(project, folder), { recursive: true });
  writeFileSync(join(project, made.font), Buffer.from(some.toArrayBuffer()));
  writeFileSync(
    join(project, made.glyphs),
    JSON.stringify(Object.fromEntries(names.map((name) => [name, glyphs[name]]))),
  );
  return made;
};
