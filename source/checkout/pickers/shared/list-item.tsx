import { Pressable, Text, View } from 'react-native';
import { Icon } from '../../../components/icons/icon';
import { dimWhenPressed, font, indent, lineHeight } from '../../../components/theme/style.constants';
import { createStyle } from '../../../components/theme/theme.provider';

type ListItemProps = { label: string; isSelected: boolean; onSelect: () => void };

export function ListItem({ label, isSelected, onSelect }: ListItemProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onSelect}
      style={(state) => [styles.row, dimWhenPressed(state)]}
    >
      <View style={styles.check}>{isSelected && <Icon name="check" width={16} height={16} />}</View>
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    minHeight: 56,
    paddingVertical: indent.doubleMiddle,
    paddingHorizontal: indent.default,
    borderBottomWidth: 1,
    borderBottomColor: tone.border,
  },
  check: { width: 16, height: 16 },
  label: {
    flex: 1,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
}));
