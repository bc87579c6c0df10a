import { StyleSheet, View } from 'react-native';

import { useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { AuthField } from '@/ui/form/AuthField';
import { Hint } from '@/ui/form/Hint';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { formatPostalCode } from './branchLocation';
import { type StepProps } from './wizardSteps';

type AddressField = 'addressLine' | 'city' | 'stateValue' | 'postalCode';

export function LocationStep({ form: { fields }, search }: StepProps) {
  const [candidates] = useField(fields.candidates);
  const [chosen] = useField(fields.chosenLocation);
  const [isConfirmed] = useField(fields.locationConfirmed);
  const [hasLookedUp] = useField(fields.hasLookedUp);
  const { isFinding } = search;
  const address = (name: AddressField, format = (typed: string) => typed) => ({
    field: fields[name],
    onChangeText: (typed: string) => search.changeAddress({ [name]: format(typed) }),
  });
  return (
    <>
      <HeadingText>Location</HeadingText>
      <BodyText>
        Use your current position or enter the address. We will show written matches for confirmation—no map is shown at
        this stage.
      </BodyText>
      <AuthField
        required
        label="Main branch name"
        icon="store-outline"
        placeholder="Downtown Sports Complex"
        autoCapitalize="words"
        field={fields.branchName}
      />
      <AuthField
        required
        label="Address"
        icon="map-marker-outline"
        placeholder="Building, street, area or landmark"
        {...address('addressLine')}
      />
      <AuthField
        required
        label="City"
        icon="city-variant-outline"
        placeholder="Bengaluru"
        autoCapitalize="words"
        {...address('city')}
      />
      <AuthField
        required
        label="State"
        icon="map-outline"
        placeholder="Karnataka"
        autoCapitalize="words"
        {...address('stateValue')}
      />
      <AuthField
        required
        label="Postal code"
        icon="mailbox-outline"
        placeholder="560001"
        keyboardType="number-pad"
        {...address('postalCode', formatPostalCode)}
      />

      <View style={styles.buttons}>
        <SearchButton
          icon="map-search-outline"
          label={isFinding ? 'FINDING...' : 'FIND LOCATION'}
          disabled={isFinding}
          onPress={search.findAddress}
        />
        <SearchButton icon="crosshairs-gps" label="USE CURRENT" disabled={isFinding} onPress={search.useCurrent} />
      </View>

      {candidates.length > 0 && (
        <View role="radiogroup" aria-label="Choose the correct location" style={styles.candidates}>
          <Text style={styles.heading}>Choose the correct location</Text>
          {candidates.map((candidate) => {
            const { latitude, longitude, display_name } = candidate;
            const isChosen = latitude === chosen?.latitude && longitude === chosen.longitude;
            return (
              <DimmingPressable
                key={`${latitude} ${longitude}`}
                role="radio"
                aria-checked={isChosen}
                onPress={() => search.choose(candidate)}
                style={[styles.candidate, isChosen && styles.chosen]}
              >
                <Icon
                  name={isChosen ? 'radiobox-marked' : 'radiobox-blank'}
                  size={20}
                  color={isChosen ? colors.lime : colors.muted}
                />
                <Text style={styles.place}>{display_name}</Text>
              </DimmingPressable>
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
            <Text style={styles.heading}>{isConfirmed ? 'Location confirmed' : 'Confirm this location'}</Text>
          </View>
          <Text style={styles.place}>{chosen.display_name}</Text>
          {!isConfirmed && <Button onPress={search.confirm}>CONFIRM LOCATION</Button>}
        </Card>
      )}

      {hasLookedUp && !isFinding && !chosen && candidates.length === 0 && (
        <Hint>
          Correct the address or use your current location. You may continue and save a draft, but the academy cannot be
          submitted for review until its location is confirmed.
        </Hint>
      )}
    </>
  );
}

type SearchButtonProps = { icon: IconName; label: string; disabled: boolean; onPress: () => void };

const SearchButton = ({ icon, label, disabled, onPress }: SearchButtonProps) => (
  <DimmingPressable disabled={disabled} onPress={onPress} style={[styles.button, disabled && styles.disabled]}>
    <Icon name={icon} size={18} color={colors.lime} />
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 48,
    borderWidth: 1,
    borderColor: colors.lime,
    borderRadius: radius.sm,
  },
  label: { color: colors.text, fontFamily: fonts.heading, fontSize: 11, letterSpacing: 0.8 },
  candidates: { gap: spacing.sm },
  heading: { color: colors.text, fontFamily: fonts.heading, fontSize: 14, lineHeight: 20 },
  candidate: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
  chosen: { borderColor: colors.lime },
  disabled: { opacity: 0.78 },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  place: { flexShrink: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
});
