import { emblem } from './emblems';
import { setLine } from './lettering';

const inks: Record<string, string> = {
  murvento: '#17356e',
  klyvar: '#0d7480',
  sontreg: '#d9581c',
  ostrella: '#a82862',
  drivako: '#23252b',
  belquor: '#6b43c2',
  tremolin: '#25693f',
  vaskiro: '#b9202b',
};

/**
 * The emblem and the name of a brand, in the brand's colour on a pale background. For its dark theme, the app inverts
 * the logo, so the background becomes dark.
 */
export function drawLogo(brand: string, width: number, height: number) {
  const name = setLine(brand.toUpperCase(), 'heading');
  const size = Math.min((width * 0.78) / name.width, height * 0.24);
  const ink = Object.hasOwn(inks, brand) ? inks[brand]! : '#363636';
  const ground = `<rect width="${width}" height="${height}"`;
  return (
    `${ground} fill="#fff"/>${ground} fill="${ink}" opacity="0.07"/>` +
    `<path fill="${ink}" d="${emblem(brand, width / 2, height / 2 - size * 0.62, size * 1.4)}"/>` +
    name.draw((width - name.width * size) / 2, height / 2 + size * 1.25, size, ink)
  );
}
