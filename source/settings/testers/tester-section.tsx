import { Pressable, Text, View } from 'react-native';
import { SectionHeading } from '../../components/text/section-heading';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useNotificationContext } from '../../notification/notification.provider';
import { clipboard } from '../../platform/device/clipboard';
import { showAlert } from '../../platform/dialogs/alert';
import { AsyncStorageTechInfoBlock } from './async-storage-tech-info';
import { SwitchAppEnvironment } from './switch-app-environment';
import { TechInfoDropdown } from './tech-info-dropdown';

/** Lets testers switch the server, and shows them the push token, the settings and the phone's storage. */
export function TesterSection() {
  const { i18n } = useLocalesContext();
  const notificationToken = useNotificationContext((store) => store.notificationToken);
  const styles = useStyles();
  return (
    <>
      <SectionHeading heading={i18n._('q8dbM/') /* Технічна інформація */} />
      <View style={styles.section}>
        <SwitchAppEnvironment />
        <PushTokenTechInfoBlock notificationToken={notificationToken} />
        <OtherInfoBlock />
      </View>
    </>
  );
}

function PushTokenTechInfoBlock({ notificationToken }: { notificationToken: string }) {
  const styles = useStyles();
  if (!notificationToken) return null;

  const copy = async () => {
    await clipboard.write(notificationToken);
    showAlert({ message: 'Токен успешно скопирован', buttons: [{ text: 'OK' }] });
  };
  return (
    <TechInfoDropdown heading="Push Notification Token">
      <Pressable role="button" onLongPress={() => void copy()}>
        <Text style={styles.text}>{notificationToken}</Text>
      </Pressable>
    </TechInfoDropdown>
  );
}

function OtherInfoBlock() {
  const settings = useSettingsContext((store) => store.settings);
  const styles = useStyles();
  return (
    <>
      <TechInfoDropdown heading="Settings">
        <Text selectable style={styles.text}>
          {JSON.stringify(settings, null, 1)}
        </Text>
      </TechInfoDropdown>
      <AsyncStorageTechInfoBlock />
    </>
  );
}

const useStyles = createStyle(({ tone }) => ({
  section: {
    paddingHorizontal: indent.default,
    backgroundColor: tone.block,
  },
  text: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: tone.ink,
  },
}));
