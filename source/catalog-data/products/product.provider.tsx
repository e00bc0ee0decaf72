import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { Query } from '../../core/requests/endpoint';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { ProductType } from './product-dictionaries.schema';
import type {
  BarcodeProduct,
  Capsule,
  ProductCard,
  ProductFull,
  ProductOffers,
  ProductProperties,
  ProductsGroup,
  SectionProposals,
} from './product.schema';

type Products = Record<string, ProductCard>;

/**
 * Each field has the answer to the latest call, whichever screen made it. If a second screen opens on top of the first,
 * its calls may overwrite these fields. So the first screen has to keep the answer that its own call returned.
 */
type ProductSlices = {
  product: ProductFull | null;
  productsTypes: Record<string, ProductType>;
  productsTypesList: number[];
  /** Names by colour key. */
  productsColors: Record<string, string> | null;
  productsColorsList: string[] | null;
  productsOtherColors: Products;
  productsOtherColorsList: number[];
  productCollection: Products;
  productCollectionList: number[];
  productCapsules: Record<string, Capsule> | null;
  productCapsulesList: number[] | null;
  /** The offers of one product, under its id. */
  productPromotionsDiscount: Record<string, ProductOffers>;
  /** Records by id, or plain strings. For strings, the list of ids below is empty. */
  productProperties: ProductProperties | null;
  productPropertiesList: number[] | null;
  /** The id of the product to which `productProperties` belong. */
  productPropertiesId: number | null;
  similarProducts: Products | null;
  similarProductsList: number[] | null;
  similarRecommendedProducts: Products | null;
  similarRecommendedProductsList: number[];
  productsRecommended: Products;
  productsRecommendedGroups: ProductsGroup[];
  proposesSectionsProductsList: SectionProposals[];
  productsHitBrand: Products;
  productsHitBrandList: number[];
  productsHitSeason: Products;
  productsHitSeasonList: number[];
  productsData: Products;
  productsList: number[];
  paramsGetProducts: Query | null;
  barcodeProduct: BarcodeProduct | null;
  complementaryProductsData: unknown;
  complementaryProductsList: unknown;
};
export type ProductStore = Store<ProductSlices, AppContext>;

const emptySlices: ProductSlices = {
  product: null,
  productsTypes: {},
  productsTypesList: [],
  productsColors: null,
  productsColorsList: null,
  productsOtherColors: {},
  productsOtherColorsList: [],
  productCollection: {},
  productCollectionList: [],
  productCapsules: null,
  productCapsulesList: null,
  productPromotionsDiscount: {},
  productProperties: null,
  productPropertiesList: null,
  productPropertiesId: null,
  similarProducts: null,
  similarProductsList: null,
  similarRecommendedProducts: null,
  similarRecommendedProductsList: [],
  productsRecommended: {},
  productsRecommendedGroups: [],
  proposesSectionsProductsList: [],
  productsHitBrand: {},
  productsHitBrandList: [],
  productsHitSeason: {},
  productsHitSeasonList: [],
  productsData: {},
  productsList: [],
  paramsGetProducts: null,
  barcodeProduct: null,
  complementaryProductsData: null,
  complementaryProductsList: null,
};

function createOperations(store: ProductStore) {
  const { loadMethod } = store.context;
  const set = <Part extends Partial<ProductSlices>>(part: Part) => {
    store.setState(part);
    return part;
  };
  return {
    getProduct: loadMethod(() => import('./getProduct.method'), store),
    getPromotionsByProductUnique: loadMethod(() => import('./getPromotionsByProductUnique.method'), store),
    getOtherColorsProductsById: loadMethod(() => import('./related/getOtherColorsProductsById.method'), store),
    getCollectionProduct: loadMethod(() => import('./related/getCollectionProduct.method'), store),
    getProductCapsules: loadMethod(() => import('./related/getProductCapsules.method'), store),
    getProductProperties: loadMethod(() => import('./getProductProperties.method'), store),
    getSimilarRecomendedProducts: loadMethod(() => import('./related/getSimilarRecomendedProducts.method'), store),
    getWarehouseStock: loadMethod(() => import('./getWarehouseStock.method'), store),
    getProductInfoByBarcode: loadMethod(() => import('./getProductInfoByBarcode.method'), store),
    getProposesSectionsProducts: loadMethod(() => import('./related/getProposesSectionsProducts.method'), store),
    getProductsRecommendedGroups: loadMethod(() => import('./related/getProductsRecommendedGroups.method'), store),
    getProductsTypes: loadMethod(() => import('./getProductsTypes.method'), store),
    getProductsColors: loadMethod(() => import('./getProductsColors.method'), store),
    setProductState: (product: ProductFull) => set({ product }),
    // Nobody calls these yet, except that the gallery of the UI kit calls `getProducts`.
    getProducts: loadMethod(() => import('./getProducts.method'), store),
    getProductsHitBrand: loadMethod(() => import('./related/getProductsHitBrand.method'), store),
    getProductsHitSeason: loadMethod(() => import('./related/getProductsHitSeason.method'), store),
    getSimilarProducts: loadMethod(() => import('./related/getSimilarProducts.method'), store),
    setComplementaryProductsData: (complementaryProductsData: unknown) => set({ complementaryProductsData }),
    setComplementaryProductsList: (complementaryProductsList: unknown) => set({ complementaryProductsList }),
  };
}

export type ProductContext = ProductSlices & ReturnType<typeof createOperations>;

export const productContext = createContext<StoreApi<ProductContext> | null>(null);
productContext.displayName = 'productContext';
export const useProductContext = createAccessor(productContext);

export const createProductStore = (app: AppContext) =>
  makeStore<ProductContext, AppContext>(app, (store) => ({ ...emptySlices, ...createOperations(store) }));

export const ProductProvider = createStoreProvider(productContext, createProductStore);
