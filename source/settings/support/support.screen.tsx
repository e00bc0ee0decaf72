import { useState } from 'react';
import { NavigationLink } from '../../components/forms/navigation-link.block';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { Icon, type IconProps } from '../../components/icons/icon';
import { color, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { useNavigation } from '../../routing/navigation.model';
import { openApp } from './open-app';
import { PhonesPopup } from './phones-popup';
import {
  MAILTO_SUPPORT_APPLICATION_EMAIL,
  SUPPORT_APPLICATION_EMAIL,
  TELEGRAM_CHAT_BOT_LINK,
  VIBER_CHAT_BOT_LINK,
} from './support.constants';
import { callBubble, paperPlane } from './support.drawings';

/** The ways to get help. */
export function SupportScreen() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const bug = useToaster((toaster) => toaster.bug);
  const styles = useStyles();
  const [isPhonesOpen, setIsPhonesOpen] = useState(false);

  const openOrTell = (address: string, failure: string) => () => void openApp(address).catch(() => bug(failure));
  const writeIn = i18n._('Ja5PSP'); // Написати в
  const questions = i18n._('2jR/A1'); // Питання та відповіді

  const ways: { text: string; icon: IconProps; onPress: () => void }[] = [
    {
      text: questions,
      icon: { name: 'question' },
      onPress: () => navigate('staticPage', { title: questions, unique: 'pitannya-i-vidpovidi' }),
    },
    {
      text: i18n._('tb447q'), // Подзвонити
      icon: { name: 'phone' },
      onPress: () => setIsPhonesOpen(true),
    },
    {
      text: i18n._('7bRzAy'), // Відправити листа
      icon: { name: 'leters' },
      onPress: openOrTell(
        `${MAILTO_SUPPORT_APPLICATION_EMAIL}?subject=&body=`,
        // Не вдалося відкрити програму для відправлення листа за адресою
        `${i18n._('JpePmH')} ${SUPPORT_APPLICATION_EMAIL}.`,
      ),
    },
    {
      text: `${writeIn} Telegram`,
      icon: { drawing: paperPlane, fill: color.colorTelegram },
      // Неможливо відправити повідомлення, спробуйте пізніше
      onPress: openOrTell(TELEGRAM_CHAT_BOT_LINK, i18n._('L9/JeQ')),
    },
    {
      text: `${writeIn} Viber`,
      icon: { drawing: callBubble, fill: color.colorViber },
      // Неможливо відправити повідомлення, перевірте чи встановлений Viber
      onPress: openOrTell(VIBER_CHAT_BOT_LINK, i18n._('oey9OM')),
    },
  ];

  return (
    <AppScreen title={i18n._('XiEnrG') /* Служба підтримки */} edges={SCREEN_EDGES.top}>
      {ways.map(({ text, icon, onPress }) => (
        <NavigationLink key={text} text={text} style={styles.row} onPress={onPress}>
          <Icon fill={styles.icon.color} {...icon} width={24} height={24} />
        </NavigationLink>
      ))}
      {isPhonesOpen && <PhonesPopup onClose={() => setIsPhonesOpen(false)} />}
    </AppScreen>
  );
}

const useStyles = createStyle(({ tone }) => ({
  row: { paddingHorizontal: indent.default },
  icon: { color: tone.ink },
}));
