import { academyApi } from '@/core/api/academyApi';
import { getAcademyClosure } from '@/core/domain/academyClosure';
import { within } from '@/core/within';

/** It says early what a payment would say: nobody waits long for it, nor is kept from anything when it fails. */
export const findAcademyClosure = (academyId: string) =>
  within(3000, academyApi.get(academyId)).then(getAcademyClosure, () => undefined);
