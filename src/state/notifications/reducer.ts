import { combineReducers } from '@reduxjs/toolkit';

import { LOG_OUT } from '../auth/actionTypes';
import type { ActivityNotificationRecord } from '../records/activity';
import { patched, withRecords } from '../records/entityTable';
import { idsOf } from '../records/pagedIds';
import { UPDATED_USERNAME } from '../users/actionTypes';
import type { Rename } from '../users/actions';
import * as types from './actionTypes';
import { renameInNotification } from './rename';

export type NotificationsAction =
  | {
      type:
        typeof types.FETCHING_NOTIFICATIONS_INDEX | typeof types.ERROR_FETCHING_NOTIFICATIONS_INDEX | typeof LOG_OUT;
    }
  | { type: typeof types.RECEIVED_NOTIFICATIONS_INDEX; data?: ActivityNotificationRecord[] }
  | { type: typeof types.UPDATED_NOTIFICATIONS; _id: string; value: Partial<ActivityNotificationRecord> | null }
  | Rename;

type NotificationTable = Record<string, ActivityNotificationRecord>;

const noNotifications: NotificationTable = {};

function all(state = noNotifications, action: NotificationsAction): NotificationTable {
  switch (action.type) {
    case types.RECEIVED_NOTIFICATIONS_INDEX:
      return action.data?.length ? withRecords(state, action.data) : state;
    case types.UPDATED_NOTIFICATIONS:
      return action.value ? patched(state, action._id, action.value) : state;
    case UPDATED_USERNAME:
      return Object.fromEntries(
        Object.entries(state).map(([id, notification]) => [id, renameInNotification(notification, action)]),
      );
    case LOG_OUT:
      return noNotifications;
    default:
      return state;
  }
}

interface NotificationList {
  isLoading: boolean;
  /** Newest first. */
  items: string[];
  error: boolean;
}

const emptyList: NotificationList = { isLoading: false, items: [], error: false };

function index(state = emptyList, action: NotificationsAction): NotificationList {
  switch (action.type) {
    case types.FETCHING_NOTIFICATIONS_INDEX:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_NOTIFICATIONS_INDEX: {
      const known = new Set(state.items);
      const added = idsOf(action.data ?? []).filter((id) => !known.has(id));
      return { isLoading: false, items: added.length ? [...added, ...state.items] : state.items, error: false };
    }
    case types.ERROR_FETCHING_NOTIFICATIONS_INDEX:
      return { ...state, isLoading: false, error: true };
    case LOG_OUT:
      return emptyList;
    default:
      return state;
  }
}

/** What others did that concerns the viewer. */
export const notificationsReducer = combineReducers({ all, index });
