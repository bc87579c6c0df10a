import { IS_PARTNER_APP } from '@/core/config';

import { PartnerRegisterScreen } from './PartnerRegisterScreen';
import { PlayerRegisterScreen } from './PlayerRegisterScreen';

export const RegisterScreen = IS_PARTNER_APP ? PartnerRegisterScreen : PlayerRegisterScreen;
