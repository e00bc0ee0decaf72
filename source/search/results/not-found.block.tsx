import { Text, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { color, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SearchPanel } from '../screen/search-panel';
import { ProductRecommendedGroup } from './product-recommended-group.block';

export function NotFoundBlock() {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <SearchPanel>
      <View style={styles.notice}>
        <Icon name="search" width={68} height={68} fill={color.grayMedial} style={styles.icon} />
        <Text style={styles.title}>{i18n._('IHK6SJ') /* Нічого не знайдено */}</Text>
        <Text style={styles.advice}>{i18n._('tsCogV') /* Спробуйте використовувати більш загальний запит */}</Text>
      </View>
      <ProductRecommendedGroup />
    </SearchPanel>
  );
}

const useStyles = createStyle(({ tone }) => ({
  notice: { alignItems: 'center', gap: indent.medial, padding: indent.default },
  icon: { marginBottom: indent.medial },
  title: { fontSize: font.bigFont, fontWeight: '700', color: tone.ink },
  advice: {
    fontSize: font.preDefaultFont,
    textAlign: 'center',
    color: tone.paleInk,
  },
}));
