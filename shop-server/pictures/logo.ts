import { emblem } from './emblems';
import { setLine } from './lettering';

const grounds: Record<string, string> = {
  murvento: '#17356e',
  klyvar: '#0d7480',
  sontreg: '#d9581c',
  ostrella: '#a82862',
  drivako: '#23252b',
  belquor: '#6b43c2',
  tremolin: '#25693f',
  vaskiro: '#b9202b',
};

/** The sign and the name of a brand in white on its colour, which reads on a light and on a dark screen. */
export function drawLogo(brand: string, width: number, height: number) {
  const name = setLine(brand.toUpperCase(), 'heading');
  const size = Math.min((width * 0.78) / name.width, height * 0.24);
  return (
    `<rect width="${width}" height="${height}" fill="${Object.hasOwn(grounds, brand) ? grounds[brand] : '#363636'}"/>` +
    `<path fill="#fff" d="${emblem(brand, width / 2, height / 2 - size * 0.62, size * 1.4)}"/>` +
    name.draw((width - name.width * size) / 2, height / 2 + size * 1.25, size, '#fff')
  );
}
