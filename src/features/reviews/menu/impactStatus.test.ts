import { impactStatusOf } from './impactStatus';

const late = '2023-01-01T00:00:00Z';

test.each([
  ['deleted', { status: 'deleted', isCredited: true }],
  ['ineligible', { status: 'ineligible', createdAt: '2020-01-01T00:00:00Z' }],
  ['beforeVariableRewards', { createdAt: '2022-10-20T13:59:59Z', isCredited: true }],
  ['pending', { createdAt: '2022-10-20T14:00:00Z' }],
  ['credited', { createdAt: late, isCredited: true }],
  ['credited', { isCredited: true }],
  ['pending', { status: 'approved', createdAt: late }],
] as const)('the status is "%s" for %j', (status, review) => {
  expect(impactStatusOf(review)).toBe(status);
});
