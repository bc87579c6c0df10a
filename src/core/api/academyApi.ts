import { apiRequest, apiRequestWithMeta } from './client';
import { type PageOptions, path, query } from './path';
import {
  type Academy,
  type AcademyChanges,
  type AcademyRating,
  type AddressToLocate,
  type Branch,
  type CreatedAcademy,
  type LocationCandidate,
  type ManageableAcademy,
  type NewAcademy,
  type NewAcademyRating,
  type PaymentSettings,
} from './records/academy';
import { type PublicBatch, type PublicBatchPage } from './records/batch';
import {
  type NewOwnershipTransferRequest,
  type OwnershipTransferReadiness,
  type OwnershipTransferRequest,
} from './records/ownershipTransfer';
import { type Page } from './records/page';
import { type ManageablePlan, type NewPlan, type Plan, type PlanChanges } from './records/plan';
import { type DocumentUpload, type ImageUpload } from './records/upload';

type AcademyFilters = PageOptions & { sport_type?: string; city?: string };
type HomeOptions = { sport_type?: string; latitude?: number; longitude?: number; limit?: number };
type PublicBatchFilters = Omit<PageOptions, 'q'> & { sport_type?: string };

export const academyApi = {
  // What everyone sees
  list: ({ sport_type, city, q, page = 1, page_size = 20 }: AcademyFilters = {}) =>
    apiRequestWithMeta<Page<Academy>>(`/academies${query({ sport_type, city, q, page, page_size })}`),
  listHome: ({ sport_type, latitude, longitude, limit = 6 }: HomeOptions = {}) =>
    apiRequest<Academy[]>(`/academies/home${query({ sport_type, latitude, longitude, limit })}`),
  get: (academyId: string) => apiRequest<Academy>(path`/academies/${academyId}`),
  listPlans: (academyId: string) => apiRequest<Plan[]>(path`/academies/${academyId}/plans`),
  listPublicBatches: (academyId: string, { sport_type, page = 1, page_size = 20 }: PublicBatchFilters = {}) =>
    apiRequestWithMeta<PublicBatchPage>(
      path`/academies/${academyId}/public-batches` + query({ sport_type, page, page_size }),
    ),
  getPublicBatch: (academyId: string, batchId: string) =>
    apiRequest<PublicBatch>(path`/academies/${academyId}/public-batches/${batchId}`),
  listRatings: (academyId: string, limit = 50) =>
    apiRequest<AcademyRating[]>(path`/academies/${academyId}/ratings` + query({ limit })),

  // The rating of one player
  getMyRating: (academyId: string, playerId: string, accessToken: string) =>
    apiRequest<AcademyRating | null>(path`/academies/${academyId}/ratings/me?player_id=${playerId}`, { accessToken }),
  upsertMyRating: (academyId: string, rating: NewAcademyRating, accessToken: string) =>
    apiRequest<AcademyRating>(path`/academies/${academyId}/ratings/me`, { method: 'PUT', body: rating, accessToken }),
  deleteMyRating: (academyId: string, playerId: string, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/ratings/me?player_id=${playerId}`, { method: 'DELETE', accessToken }),

  // The application, the academy's profile and its branches
  findBranchLocationCandidates: (address: AddressToLocate) =>
    apiRequest<LocationCandidate[]>('/locations/academy-address-candidates', {
      method: 'POST',
      body: { ...address, country: 'India' },
    }),
  create: (application: NewAcademy, accessToken: string) =>
    apiRequest<CreatedAcademy>('/academies', { method: 'POST', body: application, accessToken }),
  getManageableDetail: (academyId: string, accessToken: string) =>
    apiRequest<ManageableAcademy>(path`/academies/${academyId}/manage`, { accessToken }),
  update: (academyId: string, application: AcademyChanges, accessToken: string) =>
    apiRequest<ManageableAcademy>(path`/academies/${academyId}`, { method: 'PATCH', body: application, accessToken }),
  withdrawApplication: (academyId: string, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/application/withdraw`, { method: 'POST', accessToken }),
  uploadBackgroundImage: (academyId: string, image: ImageUpload, accessToken: string) =>
    apiRequest<ManageableAcademy>(path`/academies/${academyId}/background-image`, {
      method: 'POST',
      body: image,
      accessToken,
    }),
  uploadLicenseDocument: (academyId: string, document: DocumentUpload, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/license-document`, { method: 'POST', body: document, accessToken }),
  listBranches: (academyId: string, accessToken: string) =>
    apiRequest<Branch[]>(path`/academies/${academyId}/branches`, { accessToken }),
  getPaymentSettings: (academyId: string, accessToken: string) =>
    apiRequest<PaymentSettings>(path`/academies/${academyId}/payment-settings`, { accessToken }),
  updatePaymentSettings: (academyId: string, settings: PaymentSettings, accessToken: string) =>
    apiRequest<PaymentSettings>(path`/academies/${academyId}/payment-settings`, {
      method: 'PATCH',
      body: settings,
      accessToken,
    }),

  // Plans, as the academy's staff see them
  listManageablePlans: (academyId: string, accessToken: string) =>
    apiRequest<ManageablePlan[]>(path`/academies/${academyId}/plans/manage`, { accessToken }),
  createPlan: (academyId: string, plan: NewPlan, accessToken: string) =>
    apiRequest<ManageablePlan>(path`/academies/${academyId}/plans`, {
      method: 'POST',
      body: { ...plan, currency_code: 'INR' },
      accessToken,
    }),
  updatePlan: (academyId: string, planId: string, changes: PlanChanges, accessToken: string) =>
    apiRequest<ManageablePlan>(path`/academies/${academyId}/plans/${planId}`, {
      method: 'PATCH',
      body: changes,
      accessToken,
    }),
  deletePlan: (academyId: string, planId: string, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/plans/${planId}`, { method: 'DELETE', accessToken }),

  // The owner's requests to support to transfer the academy
  getOwnershipTransferReadiness: (academyId: string, accessToken: string) =>
    apiRequest<OwnershipTransferReadiness>(path`/academies/${academyId}/ownership-transfer-readiness`, {
      accessToken,
    }),
  listOwnershipTransferRequests: (academyId: string, accessToken: string) =>
    apiRequest<OwnershipTransferRequest[]>(path`/academies/${academyId}/ownership-transfer-requests`, { accessToken }),
  createOwnershipTransferRequest: (academyId: string, request: NewOwnershipTransferRequest, accessToken: string) =>
    apiRequest<OwnershipTransferRequest>(path`/academies/${academyId}/ownership-transfer-requests`, {
      method: 'POST',
      body: request,
      accessToken,
    }),
  cancelOwnershipTransferRequest: (requestId: string, accessToken: string) =>
    apiRequest<OwnershipTransferRequest>(path`/ownership-transfer-requests/${requestId}/cancel`, {
      method: 'POST',
      accessToken,
    }),
};
