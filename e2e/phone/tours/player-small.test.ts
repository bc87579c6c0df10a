import { tour } from '@e2e/phone/tour';

tour('player', 'small');
