import { describe, expect, it, vi } from 'vitest';
import { composeFilterParams, getParsedRouteParams } from './link-filters';
import * as path from './link-path';
import { getLinkTarget } from './link-target';
import { getWebUrl } from './site-link';
import {
  getFilterObject,
  getIsBasket,
  getIsLastViewed,
  getIsUserProfile,
  getPromotionObject,
  matchRouteByURL,
} from './url-router';

vi.mock('../../platform/build-settings/build-settings', () => ({
  buildSettings: {
    productionSite: 'https://shop.test',
    stageSite: 'https://www.stage.shop.test',
    devSite: 'http://localhost:4010',
  },
}));

const all = { genders: 'genders-all', sections: 'sections-all' };
const shoes = { sections: ['shoes'], genders: ['male'], city: 'kiev' };

describe('the screen for a path', () => {
  it.each([
    ['/catalog/shoes/male', 'productList', shoes],
    ['/ru/lvov/catalog/shoes/male/', 'productList', shoes],
    ['/catalog/a,b/male,child/', 'productList', { city: 'kiev', sections: ['a', 'b'], genders: ['male', 'child'] }],
    [
      '/ua/kiev/catalog/shoes/male/brands-a,b/page-2,3/?sizes=42',
      'productList',
      { ...shoes, brands: ['a', 'b'], page: '2', sizes: ['42'] },
    ],
    [
      '/catalog/shoes/male/natureSeasons-summer-winter/junk/x-y/',
      'productList',
      { ...shoes, natureSeasons: ['summer-winter'] },
    ],
    ['/catalog/shoes/male/tags-a/tags-b/', 'productList', { ...shoes, tags: ['b'] }],
    [
      '/catalog/shoes/male/colors-red/?colors=blue&city=od&utm=x/',
      'productList',
      { ...shoes, colors: ['blue'], city: 'od', utm: 'x' },
    ],
    ['/catalog/shoes/male/?brands=a&order[x]=1&tags[x]=1&headerTitle[x]=1', 'productList', { ...shoes, brands: ['a'] }],
    ['/catalog/shoes/male/?outlet=0&newArrivals=1', 'productList', { ...shoes, outlet: false, newArrivals: true }],
    ['/catalog/shoes/male/tags-outlet-week/', 'productList', { ...shoes, tags: ['outlet-week'], outlet: true }],
    ['/catalog/%E0%A4%A/male/', 'productList', { ...shoes, sections: ['%E0%A4%A'] }],
    ['/catalog/😀\ud83d/male/?sq=\ude00', 'productList', { ...shoes, sections: ['😀\ufffd'], sq: '\ufffd' }],
    [
      '/catalog/shoes/male/?language=en&version=0&token=t&limit=1&offset=9&limits=2',
      'productList',
      { ...shoes, limits: '2' },
    ],
    ['/search/shoes/male/?token[]=t&[version]=0&[[limit]]=1&%20offset=9&%74oken=t', 'searchScreen', shoes],
    ['/outlet/catalog/shoes/male/', 'productList', { ...shoes, outlet: true, language: 'outlet' }],
    ['/brand/a/', 'productList', { ...all, brands: ['a'] }],
    ['/brand/?utm=x', 'productList', all],
    ['/brands/', 'brandsScreen', all],
    ['/search/', 'searchScreen', { ...all, city: 'kiev' }],
    ['/search/shoes/male/?sq=red+%D0%BA%D0%B5%D0%B4%D0%B8', 'searchScreen', { ...shoes, sq: 'red кеди' }],
    ['/product/abc/?pdt=x?more#top', 'product', { ...all, unique: 'abc', pdt: 'x' }],
    ['/product/abc?pdt[]=x', 'product', { ...all, unique: 'abc' }],
    ['/basket/?productsForAdd[0][id]=7&marker=m', 'basket', { ...all, productsForAdd: [{ id: '7' }], marker: 'm' }],
    ['/authorization/', 'profile', all],
    ['/orders/history/', 'profile', all],
    ['/users/edit/', 'profile', { ...all, shouldOpenBarcode: true }],
    ['/order/information/12/?utm=x', 'profile', all],
    [
      '/order/information/12/380501/',
      'order',
      { ...all, orderId: 12, phone: '380501', launchAppOutsideFrom: 'notification' },
    ],
    ['/pay-success/x/380501/', 'paySuccess', { ...all, orderId: NaN, phone: '380501' }],
    ['/products/lastviewed/', 'favoritesScreen', all],
    ['/outlet/', 'outlet', { ...all, outlet: true }],
  ])('%s opens %s', (link, screen, params) => expect(matchRouteByURL(link)).toEqual({ screen, params }));

  it.each(['https://shop.test', 'https://shop.test/?utm=x', '/ua/', '/kiev/', '/ua/lvov/', 'ua.zelvora://'])(
    '%s opens the home screen',
    (link) => expect(matchRouteByURL(link)).toEqual({ screen: 'main' }),
  );

  it.each([
    '/catalog/shoes/',
    '/catalog-outlet/shoes/male/',
    '/ua/kievx/',
    '/UA/brands/',
    '/users/',
    '/order/pay/1/2/',
  ])('%s has no screen', (link) => expect(matchRouteByURL(link)).toBeNull());

  it('reads all products from the link to a shared cart, even if there are many', () => {
    const query = Array.from({ length: 40 }, (_, i) => `productsForAdd[${i}][id]=${i}`).join('&');
    expect(getFilterObject(`/basket/?${query}`).data.productsForAdd).toHaveLength(40);
  });
});

describe('links of the chain and of others', () => {
  it.each([
    'https://shop.test/brands/',
    'https://www.shop.test/brands/',
    'HTTPS://Stage.Shop.Test:443/brands',
    'http://localhost:4010/brands/',
    'localhost:4010/brands/',
    'shop.test/ua/brands/',
    'ua.zelvora://shop.test/brands/',
    'ua.zelvora://brands',
    'brands',
  ])('%s is a link of the chain', (link) => expect(matchRouteByURL(link)?.screen).toBe('brandsScreen'));

  it.each([
    'https://evil.test/shop.test/brands/',
    'https://evil.test/brands/?from=https://shop.test/&appSupport&paySuccess=true',
    'https://shop.test.evil.test/brands/',
    'https://evilshop.test/brands/',
    'https://shop.test@evil.test/brands/',
    'https://evil.test\\@shop.test/brands/',
    'https://shop.test:8443/brands/',
    'https://www2.shop.test/brands/',
    '//evil.test/catalog/shoes/male/',
    'other://shop.test/catalog/shoes/male/',
  ])('%s is not a link of the chain', (link) => expect(getLinkTarget(link)).toBeNull());

  it.each([
    ['https://evil.test/a?b=shop.test', 'https://evil.test/a?b=shop.test'],
    ['https://stage.shop.test/news/', 'https://stage.shop.test/news/'],
    ['/news/?a=1', 'https://shop.test/news/?a=1'],
    ['ua.zelvora://shop.test/news/', 'https://shop.test/news/'],
    ['javascript:alert(1)//shop.test', null],
    ['intent://shop.test/#Intent;end', null],
  ])('the web URL of %s is %s', (link, url) => expect(getWebUrl(link)).toBe(url));
});

describe('the route that a link opens', () => {
  const phone = '+380501234567';
  it.each([
    ['/ua/?paySuccess=true&orderId=12&phone=%2B380501234567', { orderId: '12', phone }],
    ['/ua/?paySuccess=true&orderId=12&phone=+380501234567', { orderId: '12', phone }],
    ['/ua/?paySuccess=true&phone[x]=1', { orderId: '', phone: '+' }],
    ['/pay-success/12/380501234567/?paySuccess=true', { orderId: 12, phone }],
    ['/pay-success/12/380501234567/', { orderId: 12, phone }],
    ['/pay-success/12/%2B380501234567/', { orderId: 12, phone }],
  ])('%s opens the thank-you screen for a payment', (link, params) =>
    expect(getLinkTarget(link)).toMatchObject({ name: 'paySuccess', params }),
  );

  it('opens support for a link with "appSupport", but only if the app has a screen for the path', () => {
    expect(getLinkTarget('/brands/?appSupport')?.name).toBe('supportScreen');
    expect(getLinkTarget('/news/?appSupport')).toBeNull();
  });

  it('keeps the product on the screen only if the link leads to the same product', () => {
    const shown = { name: 'product', params: { unique: 'abc', product: { id: 1 } } };
    expect(getLinkTarget('/product/abc/', shown)?.params).toHaveProperty('product', { id: 1 });
    expect(getLinkTarget('/product/other/', shown)?.params).not.toHaveProperty('product');
  });
});

describe('functions that other screens use', () => {
  it.each([
    ['', '/'],
    ['ru/', '/'],
    ['/ua/kiev/catalog/shoes', '/catalog/shoes/'],
    ['/kiev/ua/lvov/', '/ua/lvov/'],
    ['/ua/catalog/?back=https://a//b', '/catalog/?back=https://a//b'],
  ])('"%s" without language and city is %s', (link, cleared) =>
    expect(path.clearLanguageAndCityFromLink(link)).toBe(cleared),
  );

  it("lets a query take precedence over a route's filters", () => {
    expect(getParsedRouteParams({ sections: 'a,b', genders: ['male'], sq: 'old' }, '?sq=new', 'od')).toEqual({
      sections: ['a', 'b'],
      genders: ['male'],
      sq: 'new',
      city: 'od',
    });
    expect(composeFilterParams(null, '?sq=new', {})).toEqual({ filterParams: {}, match: null });
  });

  it('recognises the pages to which a banner may lead', () => {
    const slugs = ['/promotion/sale/', 'promotion/sale/more?x=1', '/promotion/', '/a/promotion/sale/'].map(
      getPromotionObject,
    );
    expect(slugs).toEqual(['sale', 'sale', null, null]);
    expect(['/basket/', '/basket/x/'].map(getIsBasket)).toEqual([true, false]);
    expect(['/products/lastviewed/', '/products/'].map(getIsLastViewed)).toEqual([true, false]);
    expect(['/ua/users/bonuses/', '/users/'].map(getIsUserProfile)).toEqual([true, false]);
  });

  it('accepts valid and missing parts of a path, and rejects invalid ones', () => {
    const checks = [
      path.validatePathLanguage,
      path.validatePathCities,
      path.validatePathGender,
      path.validatePathGenders,
    ];
    const verdicts = (params: Record<string, string>) => checks.map((check) => check(params));
    expect(verdicts({})).not.toContain(false);
    expect(verdicts({ language: 'ru', city: 'od', gender: 'child', genders: 'genders-all' })).not.toContain(false);
    expect(verdicts({ language: 'uk', city: 'Od', gender: 'genders-all', genders: 'male,child' })).not.toContain(true);
  });
});
