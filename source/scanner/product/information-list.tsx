import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { color, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** A card with a line between each two of its blocks. */
export function InformationListWraper({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {Children.map(children, (block, place) => (
        <>
          {place > 0 && <View style={styles.line} />}
          {block}
        </>
      ))}
    </View>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  card: {
    gap: indent.default,
    marginHorizontal: indent.medial,
    padding: indent.default,
    borderRadius: indent.medial,
    backgroundColor: colorValue(color.white, color.darkInfoBlock),
  },
  line: {
    height: 1,
    marginHorizontal: -indent.default,
    backgroundColor: colorValue(color.buttonBorder, color.grayMedial),
  },
}));
