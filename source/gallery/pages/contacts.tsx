/*
 * Leads to the screens where a customer adds an e-mail, a phone number or a club card. The page
 * keeps no state: each button only navigates.
 */
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

export default function ContactsPage() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  // Додайте та підтвердіть свою пошту, щоб отримувати повідомлення про наявність розміру
  const description = i18n._('hpLyV5');

  // Two screens appear with and without special parameters: the e-mail screen gets a translated
  // description only for the size notice, and the profile screen is opened with
  // registrationVirtualDk set.
  return (
    <>
      <Sample title="An e-mail for the account" row>
        <SampleButton name="From the settings" onPress={() => navigate('editEmailScreen')} />
        <SampleButton name="For a size notice" onPress={() => navigate('editEmailScreen', { description })} />
      </Sample>
      <Sample title="A phone number and its club card" row>
        <SampleButton name="Phone" onPress={() => navigate('addPhoneScreen')} />
        <SampleButton name="Club card" onPress={() => navigate('addEditDiscountScreen')} />
        <SampleButton
          name="Profile for a club card"
          onPress={() => navigate('profileSettingScreen', { registrationVirtualDk: true })}
        />
      </Sample>
    </>
  );
}
