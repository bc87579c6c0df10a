import { formatMoney } from '@/core/format';
import { type Price } from '@/payments/payments';

/** "INR 1,500" */
export const priceText = ({ price_minor, currency_code }: Price) => formatMoney(price_minor, currency_code, 'needed');

/** "₹1,500" */
export const formatCompactAmount = (price: Price) =>
  priceText(price)
    .replace(/^INR\s*/, '₹')
    .replaceAll(/\s/g, '');
