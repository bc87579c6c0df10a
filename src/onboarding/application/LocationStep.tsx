import { StyleSheet, View } from 'react-native';

import { useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { FormField } from '@/ui/form/FormField';
import { RadioRow } from '@/ui/form/RadioRow';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatPostalCode } from './branchLocation';
import { type StepProps } from './stepProps';

type AddressField = 'addressLine' | 'city' | 'stateValue' | 'postalCode';

export function LocationStep({ form: { fields }, search }: StepProps) {
  const [candidates] = useField(fields.candidates);
  const [chosen] = useField(fields.chosenLocation);
  const [isConfirmed] = useField(fields.locationConfirmed);
  const [hasLookedUp] = useField(fields.hasLookedUp);
  const { isFinding } = search;
  const address = (name: AddressField, format?: (typed: string) => string) => ({
    field: fields[name],
    onChangeText: (typed: string) => search.changeAddress({ [name]: format ? format(typed) : typed }),
  });
  return (
    <>
      <HeadingText>Location</HeadingText>
      <BodyText>
        Use your current position or enter the address. We will show written matches for confirmation—no map is shown at
        this stage.
      </BodyText>
      <FormField
        required
        label="Main branch name"
        icon="store-outline"
        placeholder="Downtown Sports Complex"
        autoCapitalize="words"
        field={fields.branchName}
      />
      <FormField
        required
        label="Address"
        icon="map-marker-outline"
        placeholder="Building, street, area or landmark"
        {...address('addressLine')}
      />
      <FormField
        required
        label="City"
        icon="city-variant-outline"
        placeholder="Bengaluru"
        autoCapitalize="words"
        {...address('city')}
      />
      <FormField
        required
        label="State"
        icon="map-outline"
        placeholder="Karnataka"
        autoCapitalize="words"
        {...address('stateValue')}
      />
      <FormField
        required
        label="Postal code"
        icon="mailbox-outline"
        placeholder="560001"
        keyboardType="number-pad"
        // The place comes next, and not yet what the form's button does.
        returnKeyType="search"
        onSubmitEditing={search.findAddress}
        {...address('postalCode', formatPostalCode)}
      />

      <View style={styles.buttons}>
        <Button
          small
          tone="outline"
          icon="map-search-outline"
          disabled={isFinding}
          onPress={search.findAddress}
          style={styles.button}
        >
          {isFinding ? 'FINDING...' : 'FIND LOCATION'}
        </Button>
        <Button
          small
          tone="outline"
          icon="crosshairs-gps"
          disabled={isFinding}
          onPress={search.useCurrent}
          style={styles.button}
        >
          USE CURRENT
        </Button>
      </View>

      {candidates.length > 0 && (
        <View role="radiogroup" aria-label="Choose the correct location" style={styles.candidates}>
          <Text look="cardTitle">Choose the correct location</Text>
          {candidates.map((candidate) => {
            const { latitude, longitude, display_name } = candidate;
            const isChosen = latitude === chosen?.latitude && longitude === chosen.longitude;
            return (
              <RadioRow key={`${latitude} ${longitude}`} checked={isChosen} onChoose={() => search.choose(candidate)}>
                {display_name}
              </RadioRow>
            );
          })}
        </View>
      )}

      {chosen && (
        <Card tone="soft">
          <View style={styles.title}>
            <Icon
              name={isConfirmed ? 'check-decagram' : 'map-marker-check-outline'}
              size={20}
              color={isConfirmed ? colors.lime : colors.warning}
            />
            <Text look="cardTitle">{isConfirmed ? 'Location confirmed' : 'Confirm this location'}</Text>
          </View>
          <Text look="cardText" style={styles.place}>
            {chosen.display_name}
          </Text>
          {!isConfirmed && <Button onPress={search.confirm}>CONFIRM LOCATION</Button>}
        </Card>
      )}

      {hasLookedUp && !isFinding && !chosen && candidates.length === 0 && (
        <Text look="caption">
          Correct the address or use your current location. You may continue and save a draft, but the academy cannot be
          submitted for review until its location is confirmed.
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
  candidates: { gap: spacing.sm },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  place: { flexShrink: 1 },
});
