/*
 * Turns a position into an address without asking a service, by picking the nearest entry of a
 * fixed table. There is no limit to the distance, so a position far from all entries gets an
 * address as well.
 */
import { type Address, type Position } from './location';

/** Latitude, longitude, number, street, name, district, city, subregion, region, postal code. */
const places = [
  [12.9784, 77.6408, '19', 'Defence Road', '19', 'Indiranagar', 'Bengaluru', 'Bengaluru Urban', 'Karnataka', '560038'],
  [12.9116, 77.6389, '7', '27th Main Road', '7', 'HSR Layout', 'Bengaluru', 'Bengaluru Urban', 'Karnataka', '560102'],
  [13.0012, 80.2565, '27', 'Gandhi Nagar', '27', 'Adyar', 'Chennai', 'Chennai', 'Tamil Nadu', '600020'],
  [17.4401, 78.3489, '8', 'Lake Road', '8', 'Gachibowli', 'Hyderabad', 'Rangareddy', 'Telangana', '500032'],
  [19.0269, 72.838, '51', 'Park Lane', '51', 'Dadar West', 'Mumbai', 'Mumbai City', 'Maharashtra', '400028'],
  [19.1197, 72.8464, '12', 'Station Road', '12', 'Andheri West', 'Mumbai', 'Mumbai Suburban', 'Maharashtra', '400058'],
  [18.559, 73.7868, '14', 'Sus Road', '14', 'Baner', 'Pune', 'Pune', 'Maharashtra', '411045'],
  [18.5074, 73.8077, '3', 'Karve Road', '3', 'Kothrud', 'Pune', 'Pune', 'Maharashtra', '411038'],
  [23.0258, 72.5873, '30', 'Ashram Road', '30', 'Navrangpura', 'Ahmedabad', 'Ahmedabad', 'Gujarat', '380009'],
  [26.9124, 75.8, '11', 'Ashok Marg', '11', 'C-Scheme', 'Jaipur', 'Jaipur', 'Rajasthan', '302001'],
  [28.5921, 77.046, '6', 'Sector Road', '6', 'Dwarka', 'New Delhi', 'South West Delhi', 'Delhi', '110075'],
  [26.8467, 80.9462, '22', 'Park Road', '22', 'Hazratganj', 'Lucknow', 'Lucknow', 'Uttar Pradesh', '226001'],
  [23.21, 77.43, '5', 'Link Road', '5', 'Arera Colony', 'Bhopal', 'Bhopal', 'Madhya Pradesh', '462016'],
  [22.5867, 88.4171, '40', 'Third Avenue', '40', 'Salt Lake', 'Kolkata', 'North 24 Parganas', 'West Bengal', '700091'],
  [26.1445, 91.7362, '9', 'River Road', '9', 'Uzan Bazar', 'Guwahati', 'Kamrup Metropolitan', 'Assam', '781001'],
  [9.9658, 76.2421, '2', 'Beach Road', '2', 'Fort Kochi', 'Kochi', 'Ernakulam', 'Kerala', '682001'],
  // In the mountains an address is short.
  [32.2276, 78.071, null, null, 'Kaza', null, null, 'Lahaul and Spiti', 'Himachal Pradesh', null],
] as const;

/** Without a service to ask, the browser's phone knows these addresses and answers the nearest. */
export function addressNear({ latitude, longitude }: Position): Address {
  // Distances are in plain degrees, which serve only to compare entries with each other. For
  // 12.95, 77.64 the first entry is about 0.028 away and the second about 0.038, so the first is
  // answered.
  const distances = places.map(([north, east]) => Math.hypot(north - latitude, east - longitude));
  // On a tie the earlier entry wins. The coordinates have to be real numbers: with NaN the
  // smallest distance is NaN too, which `indexOf` never finds.
  const nearest = places[distances.indexOf(Math.min(...distances))]!;
  // Read by place, so the columns must keep their order in each row; the two skipped ones are the
  // coordinates. A null, as in the row for Kaza, is passed on as it is.
  const [, , streetNumber, street, name, district, city, subregion, region, postalCode] = nearest;
  return { streetNumber, street, name, district, city, subregion, region, postalCode };
}
