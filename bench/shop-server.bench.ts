import { productKinds, productPictures } from '../shop-server/pictures/names';
import { under } from './support/aims';
import { bench, report } from './support/bench';
import { median, time } from './support/time';

const CARD_SIZE = '-632eb90'; // 400 by 400

const timeAnswer = (address: string, accept = 'application/json') =>
  time(async () => (await fetch(address, { headers: { accept } })).arrayBuffer());

bench('a product list', async ({ shop }) => {
  const lists = {
    'of the whole catalogue': '',
    'of a filtered list': '&genders[]=male&sections[]=obuv&sizes[]=27&price_max=6000',
    'of a search': '&sq=кросівки',
  };
  for (const [name, query] of Object.entries(lists)) {
    const figure = await median(() => timeAnswer(`${shop.url}/api/filters-service/?limit=30${query}`), 31);
    report(`30 products ${name}, with all counts`, figure, { unit: 'ms', aim: under(20) });
  }
});

bench('pictures', async ({ shop }) => {
  const pictures = [
    ['the picture of a card as SVG', 0, 'image/svg+xml'],
    ['a turned view as SVG', 1, 'image/svg+xml'],
    ['the picture of a card as PNG', 0, 'image/png'],
  ] as const;
  for (const [name, view, accept] of pictures) {
    for (const round of ['drawn for the first time', 'requested again']) {
      const kinds = [...productKinds];
      const timeNext = () => {
        const path = productPictures({ kind: kinds.pop()!, colour: 'red', brand: 'klyvar', model: 1 })[view]!;
        return timeAnswer(shop.url + path.replace('.jpg', `${CARD_SIZE}.jpg`), accept);
      };
      report(`${name}, ${round}`, await median(timeNext, kinds.length), { unit: 'ms', aim: under(10) });
    }
  }
});
