/*
 * Passes on the `expo-image` component unchanged; the cast only narrows its props to `ImageProps`.
 */
import { Image as ExpoImage } from 'expo-image';
import type { ComponentType } from 'react';

import type { ImageProps } from './image.types';

export const Image = ExpoImage as ComponentType<ImageProps>;
