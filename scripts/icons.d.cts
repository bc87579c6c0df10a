/** Where a font is, from the project's folder, and what its characters are called. */
export function iconFiles(): { font: string; glyphs: string };
