/**
 * The states of a review, with the same strings as `config.status.review`.
 */
export enum ReviewStatus {
  Approved = 'approved',
  Pending = 'pending',
  Ineligible = 'ineligible',
  Deleted = 'deleted',
}
