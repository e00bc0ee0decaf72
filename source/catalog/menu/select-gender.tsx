import { memo } from 'react';
import { getOption, TabsSelect } from '../../components/forms/tabs-select.block';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { User } from '../../core/user/user.model';

/** Chooses the gender for the whole app, not only for this screen. */
export const SelectGender = memo(function SelectGender() {
  const { i18n } = useLocalesContext();
  const gender = useSettingsContext((store) => store.mobileViewGender);
  const setGender = useSettingsContext((store) => store.setMobileViewGender);
  const options = User.getGenders(i18n).map(({ purpose, unique }) => getOption(purpose, unique));
  return <TabsSelect options={options} selected={gender} onPress={setGender} />;
});
