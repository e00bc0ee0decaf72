/*
 * Shows the sale tiles of the home page, first as the app's own block renders them and then from
 * two fixed sets made here. The fixed tiles are built once at module level, reshaped into a list
 * of ids plus a lookup, and spread into the block as props.
 */
import { StyleSheet } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { appConfig } from '../../core/config';
import type { SaleSet } from '../../index/home.schema';
import { SaleSets } from '../../index/sale-sets/index-sale-sets.block';
import { SaleSetsBlock } from '../../index/sale-sets/sale-sets.block';
import { Sample } from '../sample';

const BIG = '1568-1000';
const MIDDLE = '752-1000';
const SMALL = '752-468';

function createTile(id: number, saleBlockFormat: SaleSet['saleBlockFormat'], label: string | null = null): SaleSet {
  // Formats other than the small one get a single space, which is encoded as %20 and keeps that
  // part of the picture's path from being empty.
  const lettering = saleBlockFormat === SMALL ? 'Рюкзаки' : ' ';
  return {
    id,
    saleBlockFormat,
    label,
    name: label ? 'Усе для довгих мандрівок горами' : 'Рюкзаки',
    media: `${appConfig.appUrl}/img/tile/${encodeURIComponent(lettering)}/ryukzaky-forestgreen-tremolin-${id}-0.jpg`,
    path: '/catalog/ryukzaky/genders-all/',
    pathType: 'catalog',
    genders: ['all'],
    sections: [],
    position: id,
    unique: `${id}`,
    displayText: true,
    brandId: null,
    promotionId: null,
    seasonId: null,
    showOn: { indexPage: 1, promoPage: 0, brandPage: 0, seasonPage: 0 },
  };
}

const tiles = [
  createTile(1, BIG, 'Наплічники, намети й легкі куртки на будь-яку погоду'),
  createTile(2, MIDDLE, 'Наплічники, намети й легкі куртки'),
  createTile(3, MIDDLE),
  createTile(4, MIDDLE),
  createTile(5, SMALL),
];
const smallTiles = [11, 12, 13, 14, 15].map((id) => createTile(id, SMALL));

/**
 * The list holds the order and the data holds the tiles by id, so ids must differ within one set:
 * a repeated id would appear twice in the list but keep just the last tile.
 */
const toProps = (sets: SaleSet[]) => ({
  list: sets.map(({ id }) => id),
  data: Object.fromEntries(sets.map((set) => [set.id, set])),
});
const rows = toProps(tiles);
const smallRows = toProps(smallTiles);

export default function SaleSetsPage() {
  return (
    <>
      <Sample title="The home page" style={styles.wide}>
        <SaleSets isVisible shouldShowAll />
      </Sample>
      <Sample title="Long names, and a middle tile with one small" style={styles.wide}>
        <SaleSetsBlock {...rows} isVisible />
      </Sample>
      <Sample title="Small tiles alone" style={styles.wide}>
        <SaleSetsBlock {...smallRows} isVisible />
      </Sample>
    </>
  );
}

/**
 * The negative margin widens the sample by the default indent on both sides.
 */
const styles = StyleSheet.create({ wide: { marginHorizontal: -indent.default } });
