import { appConfig } from '../core/config';

const KINDS = ['krosivki', 'kurtky', 'ryukzaky', 'futbolky', 'myachi'];
const COLOURS = ['red', 'blue', 'forestgreen', 'zolotiy', 'black', 'lightskyblue', 'bordoviy'];

/** Returns the URL of a product picture. The shop server generates a different picture for each number. */
export const getSamplePicture = (number: number) =>
  `${appConfig.appUrl}/img/products/${KINDS[number % KINDS.length]}-${COLOURS[number % COLOURS.length]}-murvento-${number}-0.jpg`;

export const getSampleLogo = (brand: string) => `${appConfig.appUrl}/img/brands/${brand}.png`;

export const getMissingPicture = (number = 0) => `${appConfig.appUrl}/img/none-${number}.jpg`;
