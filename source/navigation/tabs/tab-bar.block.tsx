import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaIndents } from '../../components/frame/use-safe-area-indents';
import { color, font, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { TABS, type TabName } from '../../routing/tabs.constants';
import { MenuTabIcon } from './menu-tab-icon.block';

export function TabBar({ state, navigation }: BottomTabBarProps) {
  const styles = useStyles();
  const { tabBar } = useSafeAreaIndents();

  const open = (key: string, name: string, isSelected: boolean) => {
    // The event is also sent if the tab is already open: the tab then returns to its first screen.
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (!isSelected && !event.defaultPrevented) navigation.navigate(name);
  };

  return (
    <View role="tablist" testID="tab-bar" style={[styles.bar, { height: tabBar.fullHeight }]}>
      {state.routes.map(({ key, name }, index) => {
        const isSelected = index === state.index;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isSelected}
            testID={`tab-${name}`}
            onPress={() => open(key, name, isSelected)}
            style={(press) => [styles.tab, pressableStyle(press)]}
          >
            <MenuTabIcon name={name as TabName} isSelected={isSelected} />
            <LabelTabIcon name={name as TabName} isSelected={isSelected} />
          </Pressable>
        );
      })}
    </View>
  );
}

const LabelTabIcon = memo(function LabelTabIcon({ name, isSelected }: { name: TabName; isSelected: boolean }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.label, isSelected && styles.selectedLabel]}>
      {i18n._(TABS[name].label)}
    </Text>
  );
});

const useStyles = createStyle(({ colorValue, tone }) => ({
  bar: {
    flexDirection: 'row',
    padding: indent.small,
    borderTopWidth: 1,
    borderTopColor: colorValue(color.grayBorder, color.colorBlockGrayMiddle),
    backgroundColor: tone.surface,
  },
  tab: { flex: 1, alignItems: 'center', height: 55, paddingTop: indent.small * 2 },
  label: {
    marginBottom: indent.small,
    fontSize: font.smallFont,
    color: tone.ink,
  },
  selectedLabel: { color: tone.ink },
}));
