import { View } from 'react-native';
import { navItemStyles as look } from '../../components/forms/nav-item.styles';
import { NavigationLink } from '../../components/forms/navigation-link.block';
import { LoaderDots } from '../../components/loading/loader-dots';
import { indent } from '../../components/theme/style.constants';
import { createStyle, useThemeContext } from '../../components/theme/theme.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { CatalogLink } from './catalog-links.model';

type LinkRowsProps = { heading?: CatalogLink; links: CatalogLink[] };

export function LinkRows({ heading, links }: LinkRowsProps) {
  const { navigate } = useNavigation();
  const styles = useStyles();

  return (heading ? [heading, ...links] : links).map((link) =>
    link.title ? (
      <NavigationLink
        key={link.key}
        title={link.title}
        titleStyle={[styles.title, link !== heading && styles.indented]}
        onPress={() => navigate(...link.to)}
      />
    ) : (
      <WaitingRow key={link.key} />
    ),
  );
}

/** Reserves the space of a row that is still loading. */
export function WaitingRow() {
  const isDark = useThemeContext((theme) => theme.isDark);
  const styles = useStyles();
  return (
    <View style={[look.navItem, isDark && look.navItemDARK]}>
      <LoaderDots style={styles.dots} />
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  title: { paddingLeft: indent.small, color: tone.ink },
  indented: { paddingLeft: indent.large },
  dots: { marginLeft: indent.large },
}));
