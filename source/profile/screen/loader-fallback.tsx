import { View } from 'react-native';
import { Loader } from '../../components/loading/loader';
import { indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** Shown in place of a block while its code is loading. */
export function LoaderFallback() {
  const styles = useStyles();
  return (
    <View style={styles.place}>
      <Loader />
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 100,
    marginTop: indent.extraLarge,
    backgroundColor: tone.block,
  },
}));
