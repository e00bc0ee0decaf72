import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** A card with dividing lines between its blocks. */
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

const useStyles = createStyle(({ tone }) => ({
  card: {
    gap: indent.default,
    marginHorizontal: indent.medial,
    padding: indent.default,
    borderRadius: indent.medial,
    backgroundColor: tone.block,
  },
  line: {
    height: 1,
    marginHorizontal: -indent.default,
    backgroundColor: tone.border,
  },
}));
