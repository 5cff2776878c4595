import type { BRShippingInfo } from '#baby-registry/data/records.ts';

export const EMPTY_ADDRESS = {
  full_name: '',
  address_line1: '',
  address_line2: '',
  city: '',
  state: '',
  zip: '',
  phone: '',
};

export type AddressField = keyof typeof EMPTY_ADDRESS;
type Address = Partial<BRShippingInfo>;

const FIELDS = Object.keys(EMPTY_ADDRESS) as AddressField[];

/** The field's error message, or an empty string. An empty field is an error only with `requiresAll`. */
export function messageOf(address: Address, field: AddressField, requiresAll: boolean): string {
  const text = String(address[field] ?? '');
  if (!text) return requiresAll && field !== 'address_line2' ? 'This field is required.' : '';
  if (field === 'zip' && !/^\d{5}(-\d{4})?$/.test(text)) return 'Please enter the correct zip code';
  if (field === 'phone' && text.length !== 10 && text.length !== 11) return 'Please enter the correct phone number';
  return '';
}

export const passes = (address: Address, requiresAll: boolean): boolean =>
  FIELDS.every((field) => !messageOf(address, field, requiresAll));

/** The state field is ignored, because its picker cannot be cleared. */
export const isCleared = (address: Address): boolean => FIELDS.every((field) => field === 'state' || !address[field]);
