import { parse } from 'qs';
import { useEffect, useState } from 'react';
import { selectedFilters } from '../../catalog-data/filter/filter-selection.model';
import { useFilterContext } from '../../catalog-data/filter/filter.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { natureSeasonWords } from '../../catalog-data/sections/section-words.constants';
import { TextField } from '../../components/forms/text-field';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Sample } from '../sample';
import { Actions, Facts } from './plain-parts';
import { ProductRow } from './product-row';
import { useDictionaries } from './use-dictionaries';

const FIRST_COUNT = 30;
const MORE_COUNT = 10;
const ALL_COUNT = 1000;

// What the shop server's seed sets by hand. Some of them are withdrawn, so no selection brings them.
const SPECIAL_SLUGS = `plain sale new outlet only-zelvora black-friday reservation-only out-of-stock last-piece one-size
  no-grid unpublished unpublished-available trash no-section view-360 view-360-empty video-360 video-360-frames
  video-review no-pictures broken-picture one-colour unisex likes-999 likes-1500 capsule capsules collection rich
  bare`.split(/\s+/);

export function GoodsBlock() {
  const shop = useDictionaries();
  const bug = useToaster((toaster) => toaster.bug);
  const { productsByFilter: reply, getFilterLimits } = useFilterContext();
  const [query, setQuery] = useState('');
  const [isNotFound, setIsNotFound] = useState(false);
  const [specials, setSpecials] = useState<ProductCard[] | null>(null);

  useEffect(() => void getFilterLimits('', 1, 1, FIRST_COUNT).catch(bug), [getFilterLimits, bug]);

  function show(count: number) {
    const { is404 = false } = selectedFilters(parse(query), {
      ...shop,
      natureSeasonsList: Object.keys(natureSeasonWords),
    });
    setIsNotFound(is404);
    setSpecials(null);
    return is404 || getFilterLimits(query, 1, 1, count);
  }

  async function showSpecials() {
    const answers = await Promise.all(SPECIAL_SLUGS.map((unique) => shop.getProduct(unique, false)));
    setSpecials(answers.map(({ product }) => product));
  }

  const products = specials ?? reply?.pages[1] ?? [];
  const describe = (counts: Record<string, number> = {}, getName = (key: string): string | undefined => key) =>
    Object.entries(counts)
      .map(([key, count]) => `${getName(key)} ${count}`)
      .join(', ');

  return (
    <Sample title="Goods: genders[]=female&colors[]=black">
      <TextField label="Selection" autoCapitalize="none" value={query} onChangeText={setQuery} />
      <Actions
        actions={{
          Show: () => show(FIRST_COUNT),
          More: () => show(products.length + MORE_COUNT),
          All: () => show(ALL_COUNT),
          'Special goods': showSpecials,
        }}
      />
      <Facts
        facts={{
          found: isNotFound ? 'not found' : reply?.productsCount,
          shown: products.length,
          'by gender': describe(reply?.productsGenders),
          'by brand': describe(reply?.productsBrands, (id) => shop.brands[id]?.unique),
          'by tag': describe(reply?.productsTags, (key) => shop.tags[key]?.unique),
        }}
      />
      {products.map((product) => (
        <ProductRow key={product.id} product={product} />
      ))}
    </Sample>
  );
}
