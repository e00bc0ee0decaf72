import { ScrollView, Text } from 'react-native';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { color, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { getTabOf } from '../../routing/route-table';
import type { RouteName, ScreenProps } from '../../routing/route.types';
import { TABS } from '../../routing/tabs.constants';

/** Stands for a route that has no screen yet, and shows what that screen would be given. */
export function PlaceholderScreen({ route: { name, params } }: ScreenProps<RouteName>) {
  const styles = useStyles();
  const tab = getTabOf(name);
  const isFirst = !!tab && TABS[tab].firstRoute === name;

  return (
    <AppScreen title={name} withoutGoBack={isFirst} withSearch={!!tab} edges={tab && SCREEN_EDGES.top}>
      <ScrollView testID="placeholder" contentContainerStyle={styles.content}>
        <Text selectable testID="route-params" style={styles.params}>
          {JSON.stringify(params ?? {}, null, 2)}
        </Text>
      </ScrollView>
    </AppScreen>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  content: { padding: indent.default },
  params: {
    fontFamily: 'monospace',
    fontSize: font.smallFont,
    color: colorValue(color.gray, color.colorBlockGrayMiddle),
  },
}));
