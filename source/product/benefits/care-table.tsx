import { Text, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { Heading } from '../../components/text/heading';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { CARE_SYMBOLS } from './care-symbols';

/** The symbols on a garment's label and their meanings. */
export function CareTable() {
  const { i18n, language } = useLocalesContext();
  const styles = useStyles();
  return (
    <View
      role="group"
      aria-label={i18n._('KeVoMS') /* зображення таблиці рекомендацій щодо догляду */}
      style={styles.table}
    >
      {CARE_SYMBOLS.map(({ title, symbols }) => (
        <View key={title.ua} style={styles.part}>
          <Heading level={3} styleView={styles.title}>
            {title[language]}
          </Heading>
          {symbols.map(({ drawing, meaning }) => (
            <View key={meaning.ua} style={styles.row}>
              <Icon drawing={drawing} height={36} />
              <Text style={styles.meaning}>{meaning[language]}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  table: { gap: indent.medial },
  part: {
    paddingHorizontal: indent.default,
    paddingVertical: indent.medial,
    borderRadius: indent.medial,
    backgroundColor: tone.block,
  },
  title: { paddingVertical: indent.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: indent.default, paddingVertical: indent.medial },
  meaning: {
    flex: 1,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
}));
