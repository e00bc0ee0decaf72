import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon } from '../../components/icons/icon';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { retryFailed } from '../../core/lifecycle/retry-failed';

type NotAvailableSizesProps = {
  isSelectedSizeAvailableOnline: boolean;
  isProgress: boolean;
  onPress: () => void;
};

export function NotAvailableSizesInSelectedCity({
  isSelectedSizeAvailableOnline,
  isProgress,
  onPress,
}: NotAvailableSizesProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <View style={styles.message}>
        <Icon name="pickup-no" width={48} height={48} fill={styles.sign.color} />
        <Text style={styles.text}>{i18n._('+BfVoJ') /* В магазинах Вашого міста немає обраного товару */}</Text>
        {isSelectedSizeAvailableOnline && (
          <Text style={styles.text}>{i18n._('0yMjA8') /* Але Ви можете купити онлайн */}</Text>
        )}
      </View>
      {isSelectedSizeAvailableOnline && (
        <Button primary isProgress={isProgress} onPress={onPress}>
          <ButtonText>{i18n._('xi8OwB') /* Купити онлайн */}</ButtonText>
        </Button>
      )}
    </View>
  );
}

export function ErrorLoadingSizes({ reloadHandler }: { reloadHandler: () => void }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const retry = () => {
    reloadHandler();
    retryFailed();
  };
  return (
    <View style={styles.block}>
      <View style={styles.message}>
        <Text style={styles.text}>{i18n._('8PYI/p') /* Щось пішло не так і розміри не завантажились */}</Text>
        <Button whiteBordered onPress={retry} style={styles.reload}>
          <Icon name="loading" width={20} height={20} />
          <ButtonText>{i18n._('TnSQfb') /* Завантажити */}</ButtonText>
        </Button>
      </View>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  block: { flex: 1, padding: indent.default },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: indent.default },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
  sign: { color: tone.paleInk },
  reload: { gap: indent.medial, paddingHorizontal: indent.large },
}));
