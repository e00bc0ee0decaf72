import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type ScrollViewInstance } from 'react-native';
import { SelectList } from '../../components/forms/select-list';
import { AppScreen } from '../../components/frame/app-screen';
import { indent } from '../../components/theme/style.constants';
import { useAppEvent } from '../../core/events/app-event.provider';
import { useSession } from '../../core/stores/app.provider';
import type { ScreenProps } from '../../routing/route.types';
import { getSelectEvent } from './use-select-screen';

/** A list of options. Components open this screen with `useSelectScreen`, and receive the choice in `onSelect`. */
export function SelectScreen({ route: { params } }: ScreenProps<'selectScreen'>) {
  const { title, options, value } = params;
  const { emitEvent, removeAllListeners } = useAppEvent();
  const event = getSelectEvent(title);
  useEffect(() => () => removeAllListeners(event), [removeAllListeners, event]);

  // If another customer has signed in since the screen was opened, the previous customer's choice is not shown.
  const customerId = useSession()?.id;
  const [openerId] = useState(customerId);
  const shown = customerId === openerId ? value : undefined;

  const scroller = useRef<ScrollViewInstance>(null);
  const select = (chosen: string) => {
    emitEvent(event, chosen);
    return true;
  };
  return (
    <AppScreen title={title}>
      <ScrollView ref={scroller} showsVerticalScrollIndicator={false}>
        <SelectList options={options} value={shown} onChange={select} scroller={scroller} style={styles.list} />
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: indent.default },
});
