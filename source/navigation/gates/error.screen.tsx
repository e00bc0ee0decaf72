import { Pressable, Text, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { color, pressableStyle } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { restartApp } from '../../core/lifecycle/restart-app';
import { useGateStyles } from './gate.styles';

export function ErrorScreen() {
  const { i18n } = useLocalesContext();
  const styles = useGateStyles();
  const fill = useColorValue(color.black, color.colorBlockGrayLight);

  return (
    <View style={styles.screen}>
      <View style={styles.middle}>
        <Text role="heading" style={styles.heading}>
          {i18n._('FUsBUY') /* Помилка завантаження даних */}
        </Text>
        <Pressable
          role="button"
          onPress={() => void restartApp()}
          style={(state) => [styles.link, pressableStyle(state)]}
        >
          <Icon name="arrowLeftRounded" width={21} height={21} fill={fill} />
          <Text style={styles.text}>{i18n._('LfZ3cp') /* Повернутись назад */}</Text>
        </Pressable>
      </View>
    </View>
  );
}
