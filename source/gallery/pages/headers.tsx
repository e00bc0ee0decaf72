import { StyleSheet, View } from 'react-native';
import { CustomHeader, type CustomHeaderProps } from '../../components/frame/custom-header.block';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { Sample } from '../sample';

const nothing = () => {};

export default function HeadersPage() {
  const { i18n } = useLocalesContext();
  const title = i18n._('2rMMqo'); // Пошук
  const long = i18n._('EJH8RB'); // Не вдалося оновити дані дисконтної картки
  const back = { title, onPress: nothing };
  const headers: Record<string, CustomHeaderProps> = {
    main: { mainHeader: true, withSearch: true },
    'title, back and search': { ...back, withSearch: true },
    'a long title': { ...back, title: long, withSearch: true },
    'search and close': { title: long, withSearch: true, onClose: nothing },
    'caption and small label': { ...back, backTitle: 'Zelvora', smallLebel: '128' },
    busy: { ...back, isProgress: true },
    'red, with the pattern': { ...back, red: true, withImg: true, withSearch: true },
  };

  return Object.entries(headers).map(([name, props]) => (
    <Sample key={name} title={name}>
      <View style={styles.top}>
        <CustomHeader {...props} />
      </View>
    </Sample>
  ));
}

const styles = StyleSheet.create({
  top: { marginHorizontal: -indent.default, paddingTop: indent.medial, overflow: 'hidden' },
});
