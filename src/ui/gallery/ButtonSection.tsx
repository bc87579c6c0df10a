import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type Address } from '@/core/navigation/parameterKinds';
import { Button } from '@/ui/button/Button';
import { ButtonRow } from '@/ui/button/ButtonRow';
import { IconButton } from '@/ui/button/IconButton';
import { SupportLink } from '@/ui/button/SupportLink';
import { TextButton } from '@/ui/button/TextButton';
import { TextLink } from '@/ui/button/TextLink';
import { StackRow } from '@/ui/card/StackRow';
import { LoadMoreButton } from '@/ui/loading/LoadMoreButton';

import { Sample } from './Sample';

const texts = '/?section=Texts' as Address;
const tones = ['lime', 'white', 'grass', 'outline', 'ghost', 'dark', 'danger', 'glass'] as const;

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
          Save
        </Button>
        <Button disabled loading tone="outline" loadingLabel="Saving…" onPress={press}>
          Save
        </Button>
      </Sample>
      <Sample name="It loads for a second, and opens a page">
        <Button icon="check" loading={isSaving} loadingLabel="Saving…" onPress={save}>
          Save
        </Button>
        <Button tone="outline" icon="arrow-right" href={texts}>
          To the texts
        </Button>
      </Sample>
      <Sample name="Side by side, and small for one of many">
        <StackRow>
          <Button tone="outline" onPress={press}>
            Back
          </Button>
          <Button icon="arrow-right" onPress={press} style={styles.wide}>
            Next step
          </Button>
        </StackRow>
        <StackRow>
          <Button small onPress={press}>
            Accept
          </Button>
          <Button small tone="ghost" onPress={press}>
            Reject
          </Button>
          <Button small disabled onPress={press}>
            Sent
          </Button>
        </StackRow>
      </Sample>
      <Sample name="As wide as their labels">
        <ButtonRow>
          <Button small tone="outline" icon="camera-outline" onPress={press}>
            Take photo
          </Button>
          <Button small tone="outline" icon="image-outline" onPress={press}>
            Choose photo
          </Button>
        </ButtonRow>
      </Sample>
      <Sample name="At the end of a list that comes in pages">
        <LoadMoreButton list={{ isLoadingMore: isSaving, loadMore: save }}>Load more players</LoadMoreButton>
      </Sample>
      <Sample name="A long label">
        <Button icon="check">Confirm the attendance of all players of this batch for today</Button>
      </Sample>
      <Sample name="Icons">
        <StackRow>
          <IconButton icon="dots-vertical" label="More" onPress={press} />
          <IconButton framed icon="magnify" label="Search" onPress={press} />
          <IconButton disabled icon="trash-can-outline" label="Delete" onPress={press} />
        </StackRow>
      </Sample>
      <Sample name="Words">
        <TextButton onPress={press}>View all</TextButton>
        <TextButton icon="chevron-right" onPress={press}>
          All reviews
        </TextButton>
        <TextButton disabled color="danger" onPress={press}>
          Remove
        </TextButton>
        <TextLink lead="Do you have an account?" href={texts}>
          Log in
        </TextLink>
        <SupportLink subject="A question">Email support</SupportLink>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ wide: { flex: 1 } });
