/*
 * Packs an academy's description, sports and license into one text, and takes them apart again.
 * Both directions share `tags`, so a changed tag would leave texts that are already stored
 * unrecognised, and their lines would show up in the description.
 */
import { type SportId } from '@/core/api/records/academy';

import { toSportIds } from './sports';

/** An academy's description also holds its sports and its license, each in a line of its own that begins so. */
const tags = { sports: 'Sports offered:', license: 'License/registration:', document: 'License document:' };

type AcademyDescription = {
  description: string;
  licenseNumber: string;
  licenseAuthority: string;
  licenseDocumentName: string;
};

/** Nothing when there is nothing to say. */
export function buildAcademyDescription(
  { description, licenseNumber, licenseAuthority, licenseDocumentName }: AcademyDescription,
  sportNames: string[],
) {
  // An empty text stays empty instead of becoming a bare tag, and the filter below then drops its
  // paragraph.
  const tagged = (tag: string, text: string) => text && `${tag} ${text}.`;
  const [number, authority] = [licenseNumber.trim(), licenseAuthority.trim()];
  const paragraphs = [
    description.trim(),
    tagged(tags.sports, sportNames.join(', ')),
    tagged(tags.license, number && authority ? `${number}, ${authority}` : number),
    tagged(tags.document, licenseDocumentName.trim()),
  ];
  return paragraphs.filter(Boolean).join('\n\n') || undefined;
}

type ParsedAcademyDescription = AcademyDescription & { sportIds: SportId[] };

/** The academy's `sportType` counts where the text names no sport. */
export function parseAcademyDescription(text: string | null, sportType: string): ParsedAcademyDescription {
  const lines = (text ?? '')
    .split(/[\r\n]+/)
    .map((line) => line.trim())
    .filter(Boolean);
  // Capitals don't matter, and the first line with the tag wins.
  const lineOf = (tag: string) => lines.find((line) => line.toLowerCase().startsWith(tag.toLowerCase()));
  // Takes off just the one dot that building added: `license.v2..` gives `license.v2.` again.
  const contentOf = (tag: string) => (lineOf(tag) ?? '').slice(tag.length).replace(/\.$/, '').trim();

  // The lines found here are left out of the description; the others stay in order, but without
  // the blank lines between them.
  const tagged = Object.values(tags).map(lineOf);
  // The first comma ends the number and the rest is joined again: `MH-77, Sports Office, Pune`
  // gives `MH-77` and `Sports Office, Pune`.
  const [licenseNumber = '', ...authority] = contentOf(tags.license)
    .split(',')
    .map((part) => part.trim());
  const sportIds = toSportIds(contentOf(tags.sports));
  return {
    description: lines.filter((line) => !tagged.includes(line)).join('\n'),
    sportIds: sportIds.length > 0 ? sportIds : toSportIds(sportType),
    licenseNumber,
    licenseAuthority: authority.join(', '),
    licenseDocumentName: contentOf(tags.document),
  };
}
