/** The reasons for each kind of report, in order. `true` asks for details. */
export const REPORT_REASONS = {
  review: { notVegan: true, incorrectName: true, inappropriateContent: false, others: true },
  generalPost: { harassment: false, misleadingOrScam: true, inappropriateContent: true, others: true },
  salesPost: { harassment: false, misleadingOrScam: true, inappropriateContent: true, others: true },
  editRestaurant: {
    permanentlyClosed: false,
    incorrectName: true,
    incorrectOpeningHours: true,
    incorrectAddress: true,
    others: true,
  },
  dish: { notVegan: true, notAvailable: false, incorrectName: true, duplicateDish: false, others: true },
  brand: { incorrectName: true, duplicateBrand: false, others: true },
  product: {
    notVeganOrCrueltyFree: true,
    incorrectName: true,
    duplicateProduct: false,
    incorrectBrand: true,
    others: true,
  },
  user: { abusiveBehaviour: false, inappropriateContent: false, scam: false, others: true },
} as const satisfies Record<string, Record<string, boolean>>;

export type ReportType = keyof typeof REPORT_REASONS;

/** Accepts the types of records, such as "general". Anything else in an address counts as a review. */
export function parseReportType(type = ''): ReportType {
  const name = type === 'general' || type === 'sales' ? `${type}Post` : type;
  return Object.hasOwn(REPORT_REASONS, name) ? (name as ReportType) : 'review';
}

export const parseReportReason = (type: ReportType, reason = ''): string =>
  Object.hasOwn(REPORT_REASONS[type], reason) ? reason : 'others';
