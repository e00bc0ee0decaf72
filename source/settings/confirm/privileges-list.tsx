import { Text, View } from 'react-native';
import type { Drawing } from '../../components/icons/drawing';
import { Icon } from '../../components/icons/icon';
import { color, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type PrivilegesListProps = { data: { icon: Drawing; text: string }[] };

/** A list of things that the customer should know before confirming. */
export function PrivilegesList({ data }: PrivilegesListProps) {
  const styles = useStyles();
  return (
    <View style={styles.list}>
      {data.map(({ icon, text }) => (
        <View key={text} style={styles.row}>
          <Icon drawing={icon} width={24} height={24} fill={styles.icon.color} />
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  list: { gap: indent.big, paddingHorizontal: indent.big },
  row: { flexDirection: 'row', gap: indent.default },
  icon: { color: colorValue(color.dark, color.white) },
  text: {
    flex: 1,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: colorValue(color.graphite, color.grayLighter),
  },
}));
