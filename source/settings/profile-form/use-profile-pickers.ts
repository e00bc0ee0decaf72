import { citiesContext } from '../../catalog-data/cities/cities.provider';
import { isClothes, isShoes } from '../../catalog-data/sections/section.model';
import { sectionsContext } from '../../catalog-data/sections/sections.provider';
import { sizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { getOption } from '../../components/forms/tabs-select.block';
import { useStableCallback } from '../../components/use-stable-callback';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useRequiredContext } from '../../core/stores/store';
import { User } from '../../core/user/user.model';
import type { ProfileEdits, ProfileForm } from './profile-form.model';
import { useSelectScreen } from './use-select-screen';

/**
 * Returns the functions that open the lists of sizes, genders and cities. The options are read from the stores only at
 * a tap, so that changes in the stores don't redraw the form.
 */
export function useProfilePickers(form: ProfileForm, edit: (change: ProfileEdits) => void) {
  const { i18n } = useLocalesContext();
  const select = useSelectScreen();
  const cities = useRequiredContext(citiesContext);
  const sections = useRequiredContext(sectionsContext);
  const sizesGrid = useRequiredContext(sizesGridContext);

  const getSizes = (isKind: (unique: string) => boolean) => {
    const known = sections.getState().sections;
    const sizes = sizesGrid.getState().manualSizes ?? [];
    return sizes.filter(({ sectionId }) => isKind(known[sectionId]?.unique ?? '')).map(({ worldSize }) => worldSize);
  };

  return {
    chooseClothesSize: useStableCallback(() =>
      select({
        title: i18n._('V3jNwQ'), // Одяг
        options: getSizes(isClothes).map((size) => getOption(size, size)),
        value: form.clothesSize,
        onSelect: (clothesSize) => edit({ clothesSize }),
      }),
    ),
    chooseShoesSize: useStableCallback(() =>
      select({
        title: i18n._('5UfIPN'), // Взуття, довжина устілки, см
        options: [...new Set(getSizes(isShoes))].map((size) => getOption(`${size} ${i18n._('9uWBS2') /* см */}`, size)),
        value: form.shoesSize,
        onSelect: (shoesSize) => edit({ shoesSize }),
      }),
    ),
    chooseGender: useStableCallback(() =>
      select({
        title: i18n._('BfM77w'), // Показувати товари
        options: User.getGenders(i18n)
          .filter(({ unique }) => unique !== 'child')
          .map(({ unique, purpose }) => getOption(purpose, unique)),
        value: form.gender,
        onSelect: (gender) => edit({ gender: gender === 'female' ? 'female' : 'male' }),
      }),
    ),
    chooseCity: useStableCallback(() => {
      const { cities: known, citiesList } = cities.getState();
      select({
        title: i18n._('s4Ix3I'), // Обрати місто
        options: citiesList.map((key) => getOption(known[key]?.name ?? '', key)),
        value: form.cityLinkUnique,
        onSelect: (cityLinkUnique) => edit({ cityLinkUnique }),
      });
    }),
  };
}
