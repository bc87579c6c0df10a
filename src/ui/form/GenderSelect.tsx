import { type PlayerGender } from '@/core/api/records/player';
import { openCategoryHint, PLAYER_GENDER_OPTIONS } from '@/core/domain/playerGenders';

import { SelectField } from './SelectField';

type GenderSelectProps = { value?: PlayerGender; onChange: (gender: PlayerGender) => void };

export const GenderSelect = ({ value, onChange }: GenderSelectProps) => (
  <SelectField
    required
    label="Gender"
    icon="gender-male"
    choices={PLAYER_GENDER_OPTIONS}
    chosen={value}
    onChoose={onChange}
    hint={openCategoryHint(value)}
  />
);
