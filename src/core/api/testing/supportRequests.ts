import { type SupportCaseRequest } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';

import { accessToken, sends } from './expectedRequest';

const ticket: SupportCaseRequest = {
  app_variant: 'player',
  category: 'payment_refund',
  subject: 'Paid twice',
  message: 'My plan was charged twice.',
  player_id: 'p-1',
  client_context: { app_version: '1.0.0', platform: 'android', os_version: '35', app_variant: 'player' },
};
const photo = { file_name: 'receipt.jpg', content_type: 'image/jpeg', image_base64: 'AAAA' };

export const supportRequests = [
  sends(supportApi.listMine, [accessToken], 'GET /support/cases/mine'),
  sends(supportApi.get, ['c/1', accessToken], 'GET /support/cases/c%2F1'),
  sends(supportApi.create, [ticket, accessToken], 'POST /support/cases', ticket),
  sends(supportApi.reply, ['c/1', 'Thanks', accessToken], 'POST /support/cases/c%2F1/messages', { body: 'Thanks' }),
  sends(supportApi.reopen, ['c/1', 'Again', accessToken], 'POST /support/cases/c%2F1/reopen', { body: 'Again' }),
  sends(
    supportApi.uploadAttachment,
    ['c/1', 'm/1', photo, accessToken],
    'POST /support/cases/c%2F1/messages/m%2F1/attachments',
    photo,
    45_000,
  ),
];
