import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { IconName } from '../../components/icons/all-drawings';
import { Icon } from '../../components/icons/icon';
import { color, font, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';

/** The discounts that the club card gives. The text is always dark, because the background is light in both themes. */
export const ClubCardBonusInfo = memo(function ClubCardBonusInfo() {
  const { i18n } = useLocalesContext();
  return (
    <View style={styles.rows}>
      <BonusItem icon="rectangleWithNew" text={i18n._('ja6thU') /* на нову колекцію */} percent={10} />
      <BonusItem icon="tShirtWithPersent" text={i18n._('MTf7eT') /* на попередню колекцію */} percent={5} />
    </View>
  );
});

type BonusItemProps = { icon: IconName; text: string; percent: number };

const BonusItem = memo(function BonusItem({ icon, text, percent }: BonusItemProps) {
  return (
    <View style={styles.row}>
      <Icon name={icon} width={25} height={20} fill={color.dark} />
      <Text style={styles.text}>{text}</Text>
      <Text style={styles.percent}>{`-${percent}%`}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  rows: { gap: indent.medial },
  row: { flexDirection: 'row', alignItems: 'center', gap: indent.medial },
  text: { flex: 1, fontSize: font.preDefaultFont, color: color.dark },
  percent: { fontSize: font.preDefaultFont, fontWeight: '700', color: color.dark },
});
