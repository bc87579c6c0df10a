export { PartnerBatchEditorScreen as default } from '@/academy-plans/batch-editor/PartnerBatchEditorScreen';
