import { text } from '../texts';

/** Products to be worn together; `products` contains their slugs. */
export const createCapsules = () => [
  {
    id: 1,
    unique: 'ranok-bihuna',
    nameCapsule: text('Ранок бігуна', 'Утро бегуна'),
    products: ['capsule', 'capsules', 'likes-1500', 'unisex'],
  },
  {
    id: 2,
    unique: 'vyhidni-v-misti',
    nameCapsule: text('Вихідні в місті', 'Выходные в городе'),
    products: ['capsules', 'only-zelvora', 'one-size', 'rich'],
  },
];
