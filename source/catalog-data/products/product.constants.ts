import type { ProductFull } from './product.schema';

export const API_URL_PRODUCTS_SERVICE = '/products-service/';
export const API_URL_PRODUCTS_SERVICE_OTHER_COLORS = '/products-service/:productId/otherColors/';
export const API_URL_PRODUCTS_SERVICE_COLORS = '/products-service/colors/';
export const API_URL_FILTER_SERVICE = '/filters-service/';
export const API_URL_PRODUCTS_GROUPS = '/productsGroups/';
export const API_URL_SEARCH_SERVICE_PROPOSES = '/search-service/proposes/';
export const API_URL_TOP_SERVICE_PRODUCTS = '/top-service/products/';

export const TITLE_PARTS = {
  all: 'all',
  productType: 'productType',
  brandName: 'brandName',
  fullProductName: 'fullProductName',
} as const;

export const MALE = 'male';
export const FEMALE = 'female';
export const CHILD = 'child';
export const UNISEX = 'unisex';

export const MAX_INFOLINES_VALUE = 4;
export const ROWS_VALUE_BETWEEN_INFOLINES = 2;
/** The maximum number of recommended products per section, both in the cart and in the sheet after "add to cart". */
export const MAX_PROPOSAL_PRODUCTS_IN_MODAL = 6;
export const PRODUCTS_AMOUNT_MIN_VALUE = 30;
export const PRODUCTS_QUERY_DEFAULT_OFFSET = 0;
export const SIMILAR_PRODUCTS_LIMIT = 10;
/** The last position that the short list of other colours shows, counted from 0. */
export const maxProductOtherColors = 5;

const emptyProduct: ProductFull = {
  id: 0,
  unique: '',
  articul: '',
  name: '',
  apexProductId: null,
  model: null,
  sectionId: 0,
  typeId: null,
  brandId: 0,
  collectionId: null,
  seasonId: 0,
  natureSeasons: [],
  capsules: [],
  sex: '',
  tags: [],
  materials: [],
  technologies: null,
  colors: {},
  otherColors: [],
  images: [],
  imagesUpload360: null,
  videoReview: null,
  videoUpload360: null,
  price: 0,
  salePrice: null,
  discountPrice: null,
  discountSale: 0,
  salePriceApp: 0,
  withDiscount: false,
  dcDiscount: null,
  promotions: [],
  sizes: {},
  totalSizesAmount: 0,
  sizesGridId: null,
  availability: 0,
  online: 0,
  reservation: 0,
  fastOrder: 0,
  outlet: false,
  newArrivals: false,
  onlyZelvora: false,
  published: false,
  trash: false,
  rating: 0,
  reviewsNumber: 0,
  totalLikesAmount: 0,
  countryId: null,
  apexMaterials: '',
  description: null,
  createDate: 0,
  dataPublished: null,
  refundDenied: 0,
  mainImageId: null,
  metadescr: null,
  metakeys: null,
  metatitle: null,
  reservationTTwithAmount: null,
  offlineTTwithAmount: null,
};

/** Defaults for the fields that are missing when a product is passed to its page. */
export const DEFAULT_PRODUCT_DATA: ProductFull & { monobankPay: boolean } = {
  ...emptyProduct,
  description: '',
  images: [''],
  tags: [''],
  natureSeasons: ['allSeason'],
  published: true,
  monobankPay: false,
};

/** Defaults for missing product fields in the sliders and on the product information screen. */
export const DEFAULT_PRODUCT_TYPE: ProductFull = { ...emptyProduct, onlyZelvora: true, salePrice: 0, technologies: [] };
