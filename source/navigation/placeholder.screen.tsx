import { ScrollView, Text } from 'react-native';
import { AppScreen } from '../components/app-screen';
import { SCREEN_EDGES } from '../components/screen-edges.constants';
import { color, font, indent } from '../components/style.constants';
import { createStyle } from '../components/theme.provider';
import type { RouteName, ScreenProps } from './route.types';
import { routes } from './routes';
import { TABS } from './tabs.constants';

/** Stands for a route that has no screen yet, and shows what that screen would be given. */
export function PlaceholderScreen({ route: { name, params } }: ScreenProps<RouteName>) {
  const styles = useStyles();
  const tab = routes[name]?.tab;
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
