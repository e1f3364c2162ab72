import type { ComponentPropsWithRef } from 'react';

import { FieldsScroll } from './FieldsScroll';
import { KeyboardRoom } from './KeyboardRoom';

/** The scrolled area of a form, which makes room for the keyboard. */
export const FormScroll = (props: ComponentPropsWithRef<typeof FieldsScroll>) => (
  <KeyboardRoom>
    <FieldsScroll {...props} />
  </KeyboardRoom>
);
