import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const ShareIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M14.2 2.5 24 11.3l-9.8 8.8v-5.3C7.8 14.6 3.2 16.8 0 21.5c1-6.8 5.4-13 14.2-13.9z"
  />
);
