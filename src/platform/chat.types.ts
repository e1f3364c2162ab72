import type { ComponentType, ReactNode } from 'react';

/** Wraps the app: the chat's menus and pictures open above everything. */
export type ChatOverlay = ComponentType<{ children: ReactNode }>;
