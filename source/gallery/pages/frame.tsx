import { useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppScreen } from '../../components/app-screen';
import { indent } from '../../components/style.constants';
import { useRefreshControl } from '../../components/use-refresh-control';
import { NoteText } from '../note-text';

export const isWholeScreen = true;

const REFRESH_TIME = 1200;

/** A whole screen with pull to refresh; every second refresh fails. */
export default function FramePage() {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const [tries, setTries] = useState(0);
  const [edition, setEdition] = useState(1);

  const { refreshControl } = useRefreshControl(async () => {
    setTries(tries + 1);
    await new Promise((resolve) => setTimeout(resolve, REFRESH_TIME));
    if (tries % 2 === 1) throw new Error('Every second refresh of the gallery fails');
    setEdition(edition + 1);
  });

  return (
    <AppScreen title="Frame" scrollRef={scrollRef}>
      <ScrollView testID="content" ref={scrollRef} refreshControl={refreshControl}>
        {Array.from({ length: 40 }, (_, line) => (
          <NoteText key={line} style={styles.line}>
            Edition {edition}, line {line + 1}
          </NoteText>
        ))}
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({ line: { padding: indent.default } });
