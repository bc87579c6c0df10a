/**
 * Types the package's `open` call; an answer's fields may be undefined.
 */
declare module 'react-native-razorpay' {
  type Answer = Record<'razorpay_payment_id' | 'razorpay_order_id' | 'razorpay_signature', string | undefined>;
  const sheet: { open: (options: object) => Promise<Answer> };
  export default sheet;
}
