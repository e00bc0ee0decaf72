import { color, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { LinkGroup } from './catalog-links.model';
import { NavigationLink } from './navigation-link.block';

export function LinkRows({ heading, links }: LinkGroup) {
  const { navigate } = useNavigation();
  const styles = useStyles();

  return [heading, ...links].map((link) => (
    <NavigationLink
      key={link.key}
      title={link.title}
      titleStyle={[styles.title, link !== heading && styles.indented]}
      onPress={() => navigate(...link.to)}
    />
  ));
}

const useStyles = createStyle(({ colorValue }) => ({
  title: { paddingLeft: indent.small, color: colorValue(color.dark, color.grayLighter) },
  indented: { paddingLeft: indent.large },
}));
