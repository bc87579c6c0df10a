// Icons are a font, which Node has no use for.
module.exports = { __esModule: true, default: () => null };
