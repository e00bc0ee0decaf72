import { useRef } from 'react';
import { Text, View } from 'react-native';
import { useUserContext } from '../../account-data/user.provider';
import { getProductTopLevelType } from '../../catalog-data/products/product.model';
import { getSectionTitle } from '../../catalog-data/sections/section.model';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { useCloseScreen } from '../../components/frame/use-close-screen';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useAppOperations } from '../../core/stores/app.provider';
import { useLoad } from '../../core/stores/use-load';
import { SECTIONS_ALL, type FilterParams } from '../../routing/filter-params.model';
import { useNavigation } from '../../routing/navigation.model';
import type { ScreenProps } from '../../routing/route.types';
import { getSameSizeProductsAvailable } from './same-size-products';
import { getMatchingShoesSizes } from './same-size.model';

/**
 * Confirms that the sizes are followed, and leads to products that the shop has in these sizes now, or else to similar
 * ones.
 */
export function SubscribeSuccessScreen({ route }: ScreenProps<'subscribeSuccessScreen'>) {
  const { screenType, productSizes, selectedSizes, section, gender } = route.params;
  const isFromFavorites = screenType === 'favorites';
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const { api } = useAppOperations();
  const { push } = useNavigation();
  const email = useUserContext(({ user }) => user?.email);
  const isShoes = useSectionsContext(
    ({ sections }) => getProductTopLevelType({ productSectionId: section?.id, sections }).isShoes,
  );

  const sectionUnique = section?.unique ?? SECTIONS_ALL;
  const { value: hasSameSize } = useLoad(
    () => getSameSizeProductsAvailable(api, { sections: [sectionUnique], genders: [gender], selectedSizes }),
    [api, sectionUnique, gender, selectedSizes],
  );

  const isGoingToList = useRef(false);
  const closeScreens = useCloseScreen(isFromFavorites ? 'selectFavoriteSizes' : undefined);

  function getSizesForList() {
    if (!hasSameSize) return [];
    const [size] = selectedSizes;
    return isShoes && size && selectedSizes.length === 1 ? getMatchingShoesSizes(productSizes, size) : selectedSizes;
  }

  function leave() {
    closeScreens();
    if (!isGoingToList.current) return;
    const filterParams: FilterParams = { sections: [sectionUnique], genders: [gender], sizes: getSizesForList() };
    // Pushes a new list, so that Back returns to the screen that opened this sheet. If a list of this route is already
    // open below that screen, `navigate` would return to the list and close the screen.
    push('productListRootScreen', {
      headerTitle: section ? getSectionTitle(section) : i18n._('vj2qy5') /* Каталог */,
      filterParams,
    });
  }

  return (
    <ModalizeWrap
      adjustToContentHeight
      onClosed={leave}
      customContainerStyle={styles.header}
      headingTitle={
        isFromFavorites
          ? i18n._('H/mHdJ') /* Розміри успішно збережені! */
          : i18n._('OTeCIc') /* Товар додано в обрані! */
      }
    >
      {(close) => (
        <View style={styles.content}>
          <View>
            <Text style={styles.text}>
              {
                isFromFavorites
                  ? i18n._(
                      '4KKLjX',
                    ) /* Ми будемо надсилати вам повідомлення про знижки та наявність товару на електронну адресу */
                  : i18n._('wIdYsG') /* Як тільки розмір з’явиться на сайті, повідомлення прийде на електронну пошту */
              }
            </Text>
            <Text style={[styles.text, styles.email]}>{email}</Text>
          </View>
          <Button
            primary
            isProgress={hasSameSize === undefined}
            onPress={() => {
              isGoingToList.current = true;
              close();
            }}
          >
            <ButtonText>
              {
                hasSameSize
                  ? i18n._('087uD/') /* Подивитись, що є у вашому розмірі */
                  : i18n._('MSOf5G') /* Подивитись схожі товари */
              }
            </ButtonText>
          </Button>
          <Button whiteBordered onPress={close}>
            <ButtonText>
              {
                isFromFavorites
                  ? i18n._('2XQlWZ') /* Повернутись на сторінку обраних */
                  : i18n._('Y51O90') /* Повернутись на сторінку товару */
              }
            </ButtonText>
          </Button>
        </View>
      )}
    </ModalizeWrap>
  );
}

const useStyles = createStyle(({ tone }) => ({
  header: { backgroundColor: 'transparent' },
  content: { gap: indent.doubleMiddle, paddingHorizontal: indent.default, paddingBottom: indent.default },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
  email: { minHeight: lineHeight.default, marginBottom: indent.small, fontWeight: '700' },
}));
