import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Address } from '@/core/navigation/parameterKinds';
import { Button } from '@/ui/button/Button';
import { LoadMoreButton } from '@/ui/loading/LoadMoreButton';

import { Sample } from './Sample';

const tones = ['lime', 'white', 'grass', 'outline', 'ghost', 'dark'] as const;

export function ButtonSection() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  const [isSaving, setIsSaving] = useState(false);
  const save = () => {
    setIsSaving(true);
    setTimeout(() => setIsSaving(false), 1000);
  };
  return (
    <>
      <Sample name={`Tones, pressed ${presses} times`}>
        {tones.map((tone) => (
          <Button key={tone} tone={tone} icon="arrow-right" onPress={press}>
            {tone}
          </Button>
        ))}
      </Sample>
      <Sample name="Disabled, loading, both">
        <Button disabled icon="arrow-right" onPress={press}>
          Disabled
        </Button>
        <Button loading icon="arrow-right" onPress={press}>
          Saving
        </Button>
        <Button disabled loading tone="outline" onPress={press}>
          Both
        </Button>
      </Sample>
      <Sample name="It loads for a second, and opens a page">
        <Button icon="check" loading={isSaving} onPress={save}>
          Save
        </Button>
        <Button tone="outline" icon="arrow-right" href={'/?section=Texts' as Address}>
          To the texts
        </Button>
      </Sample>
      <Sample name="As wide as its label where the container aligns it">
        <View style={styles.start}>
          <Button tone="ghost" icon="refresh">
            Try again
          </Button>
        </View>
      </Sample>
      <Sample name="At the end of a list that comes in pages">
        <LoadMoreButton list={{ isLoadingMore: isSaving, loadMore: save }}>Load more players</LoadMoreButton>
      </Sample>
      <Sample name="A long label">
        <Button icon="check">Confirm the attendance of all players of this batch for today</Button>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ start: { alignItems: 'flex-start' } });
