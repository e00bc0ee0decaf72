import { Pressable, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import type { IconName } from '../../components/icons/all-drawings';
import { Icon } from '../../components/icons/icon';
import { color, font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { IS_DEVELOPMENT } from '../../core/config';
import { unknownToError } from '../../core/errors/errors';
import { ADMINS_ROLES } from '../../core/session/session.schema';
import { readStoredTexts, removeAsyncStorageData, TOKEN_KEYS } from '../../core/storage/storage';
import { useAppOperations, useSession } from '../../core/stores/app.provider';
import { useLoad } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { clipboard } from '../../platform/device/clipboard';
import { showAlert } from '../../platform/dialogs/alert';
import { TechInfoDropdown } from './tech-info-dropdown';

const MASK = '••••••••';

/**
 * Lists everything in the phone's storage, with tokens hidden. Admins, developers and everybody with a development
 * build can delete single values.
 */
export function AsyncStorageTechInfoBlock() {
  const { checkAccess } = useAppOperations();
  const session = useSession();
  const success = useToaster((toaster) => toaster.success);
  const mayDelete = checkAccess(ADMINS_ROLES, true, session?.role) || IS_DEVELOPMENT;

  const { value: entries = [], reload } = useLoad(readStoredTexts, [], (error) => {
    const { message, payload } = unknownToError(error);
    showAlert({ message: `${message}, code - ${payload.code ?? ''}`, buttons: [{ text: 'OK' }] });
  });

  async function remove(key: string) {
    // If the removal has failed, the tester still sees the value in the list.
    if (await removeAsyncStorageData(key)) success(`Ключ "${key}" успішно видалено з локального сховища`);
    await reload();
  }

  return (
    <TechInfoDropdown heading="Async Storage">
      {entries.map(([key, text]) => (
        <Entry key={key} name={key} text={text} onDelete={mayDelete ? () => askTwice(key, remove) : undefined} />
      ))}
      <Button secondary onPress={() => void reload()}>
        <ButtonText>Оновити всі значення</ButtonText>
      </Button>
    </TechInfoDropdown>
  );
}

function askTwice(key: string, remove: (key: string) => Promise<void>) {
  const confirm = () =>
    showAlert({
      title: 'ПІДТВЕРДЖЕННЯ',
      message: `Підтвердіть видалення значення "${key}"\n\nЦю дію неможливо відмінити!\nУ випадку критичних змін - видаліть цей додаток, та встановіть його заново`,
      buttons: [
        { text: 'OK', onPress: () => void remove(key) },
        { text: 'Відміна', isCancel: true },
      ],
    });
  showAlert({
    title: 'УВАГА!',
    message:
      'Видалення значення з локального сховища може призвести до втрати данних, або до "падіння" додатку.\n\nВиконуйте цю дію тільки якщо чітко розумієте призначення цього функціоналу та значення поточного ключа з локального сховища!',
    buttons: [
      { text: 'Продовжити', onPress: confirm },
      { text: 'Відміна', isCancel: true },
    ],
  });
}

type EntryProps = { name: string; text: string; onDelete?: () => void };

function Entry({ name, text, onDelete }: EntryProps) {
  const styles = useStyles();
  const copy = async () => {
    await clipboard.write(text);
    showAlert({ message: `Значення "${name}" успішно скопійовано`, buttons: [{ text: 'OK' }] });
  };
  return (
    <View testID="stored-value" style={styles.card}>
      <View style={styles.heading}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <EntryButton icon="copy" label={`Скопіювати ${name}`} onPress={() => void copy()} />
        {onDelete && <EntryButton icon="cross" label={`Видалити ${name}`} onPress={onDelete} />}
      </View>
      <Text style={styles.text}>{TOKEN_KEYS.includes(name) ? MASK : text}</Text>
    </View>
  );
}

function EntryButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={(state) => [styles.button, pressableStyle(state)]}
    >
      <Icon name={icon} width={18} height={18} fill={styles.name.color} />
    </Pressable>
  );
}

const BUTTON_SIZE = 44;

const useStyles = createStyle(({ colorValue, tone }) => ({
  card: {
    marginBottom: indent.doubleMiddle,
    padding: indent.doubleMiddle,
    paddingTop: 0,
    borderWidth: 1,
    borderRadius: indent.medial,
    borderColor: tone.border,
  },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: BUTTON_SIZE },
  name: { flex: 1, fontSize: font.preDefaultFont, fontWeight: '700', color: tone.ink },
  button: { alignItems: 'center', justifyContent: 'center', width: BUTTON_SIZE, height: BUTTON_SIZE },
  text: {
    fontSize: font.middleFont,
    lineHeight: lineHeight.preDefault,
    color: colorValue(color.graphite, color.colorBlockGrayLight),
  },
}));
