import { formatDate } from '@/core/calendar';

export const formatMoment = (instant: string) => formatDate(instant, 'D MMM YYYY, h:mm a');
