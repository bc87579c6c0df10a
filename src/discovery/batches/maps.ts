import { settings } from '@/platform/buildFacts';
import { type Position } from '@/platform/location';

const ZOOM = 17;

/** The map tile that holds the position. */
export function buildStaticMapUrl({ latitude, longitude }: Position) {
  const tiles = 2 ** ZOOM;
  const x = Math.floor(((longitude + 180) / 360) * tiles);
  const y = Math.floor(((1 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / Math.PI) / 2) * tiles);
  return `${settings.mapTileUrl}/hot/${ZOOM}/${x}/${y}.png`;
}

export const directionsUrl = ({ latitude, longitude }: Position) =>
  `${settings.mapSearchUrl}/maps/search/?api=1&query=${latitude},${longitude}`;

/** The map's makers ask for this link beside it. */
export const mapCopyrightUrl = `${settings.mapCopyrightUrl}/copyright`;
