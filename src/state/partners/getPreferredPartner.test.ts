import { makeStore } from '../store';
import { getPreferredPartner } from './getPreferredPartner';

const near = { _id: 'near', name: 'Near', coordinates: { latitude: 1, longitude: 104 } };
const far = { _id: 'far', name: 'Far', coordinates: { latitude: 50, longitude: 10 } };
const here = { latitude: 1, longitude: 103 };
const gift = (partnerId: string, amount: number, status = 'approved') => ({ partnerId, amount, status });

test.each([
  [
    'the one that the member has chosen',
    { ...here, preferredPartner: 'mine' },
    [gift('far', 5)],
    [near],
    { partnerId: 'mine', partnerSource: 'db' },
  ],
  [
    'the one with most gifts',
    here,
    [gift('far', 5), gift('near', 7), gift('far', 3)],
    [near, far],
    { partnerId: 'far', partnerSource: 'mostSupported' },
  ],
  [
    'the later one of two with equal gifts',
    here,
    [gift('far', 5), gift('near', 5)],
    [far, near],
    { partnerId: 'near', partnerSource: 'mostSupported' },
  ],
  [
    'the nearest while gifts are pending',
    here,
    [gift('far', 5, 'pending')],
    [near, far],
    { partnerId: 'near', partnerSource: 'location' },
  ],
  [
    'the last one if the member’s position is unknown',
    {},
    [],
    [near, far],
    { partnerId: 'far', partnerSource: 'location' },
  ],
  ['nobody if there are no partners', here, [], [], {}],
])('the preferred partner is %s', (_, viewer, gifts, partners, preferred) => {
  const { dispatch, getState } = makeStore();
  dispatch({ type: 'RECEIVED_VIEWER', data: { _id: '1', username: 'robin', ...viewer } as never });
  dispatch({ type: 'RECEIVED_REDEEMED_REDEMPTIONS', data: gifts });
  dispatch({ type: 'RECEIVED_PARTNERS', data: partners });
  expect(getPreferredPartner(getState())).toEqual(preferred);
});
