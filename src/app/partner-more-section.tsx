export { PartnerMoreSectionScreen as default } from '@/partner-home/more/PartnerMoreSectionScreen';
