/** "INR 1,500" is "₹1,500". */
export const formatCompactAmount = (price: string) =>
  price
    .replace(/^INR\s*/i, '₹')
    .replace(/\.00$/, '')
    .replaceAll(/\s/g, '');
