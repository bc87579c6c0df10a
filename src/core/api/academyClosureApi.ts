import { apiRequest } from './client';
import { path } from './path';
import {
  type ClosureCancellation,
  type ClosurePreview,
  type ClosureRequest,
  type NewClosureRequest,
} from './records/academyClosure';

export const academyClosureApi = {
  getPreview: (academyId: string, accessToken: string) =>
    apiRequest<ClosurePreview>(path`/academies/${academyId}/closure-preview`, { accessToken }),
  /** An academy without a closure answers null, or fails with status 404. */
  getCurrent: (academyId: string, accessToken: string) =>
    apiRequest<ClosureRequest | null>(path`/academies/${academyId}/closure`, { accessToken }),
  listHistory: (academyId: string, accessToken: string) =>
    apiRequest<ClosureRequest[]>(path`/academies/${academyId}/closure-requests`, { accessToken }),
  getRequest: (academyId: string, requestId: string, accessToken: string) =>
    apiRequest<ClosureRequest>(path`/academies/${academyId}/closure-requests/${requestId}`, { accessToken }),
  request: (academyId: string, request: NewClosureRequest, accessToken: string) =>
    apiRequest<ClosureRequest>(path`/academies/${academyId}/closure-requests`, {
      method: 'POST',
      body: request,
      accessToken,
    }),
  cancel: (academyId: string, cancellation: ClosureCancellation, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/closure/cancel`, { method: 'POST', body: cancellation, accessToken }),
};
