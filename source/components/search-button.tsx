import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useLocalesContext } from '../core/locales.provider';
import { Icon } from './icon';
import { color, indent, pressableStyle } from './style.constants';
import { useColorValue } from './theme.provider';

export type SearchParams = Record<string, unknown>;
type SearchButtonProps = { customSearchParams?: SearchParams };

export const SearchButton = memo<SearchButtonProps>(function SearchButton() {
  const { i18n } = useLocalesContext();
  const fill = useColorValue(color.dark, color.white);
  return (
    <Pressable
      role="button"
      aria-label={i18n._('2rMMqo') /* Пошук */}
      testID="search-button"
      hitSlop={{ top: 20, left: 20, right: 20, bottom: 10 }}
      style={(state) => [styles.button, pressableStyle(state)]}
    >
      <Icon name="search" width={20} height={20} fill={fill} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'flex-end', height: 24, marginRight: indent.medial },
});
