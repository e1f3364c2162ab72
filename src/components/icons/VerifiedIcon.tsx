import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** A disc with a tick cut out of it, such as the mark of a verified business. */
export const VerifiedIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M12 2a10 10 0 1 1 0 20 10 10 0 0 1 0-20zM10.5 16.6l7.3-7.3-1.3-1.3-6 6-2.9-2.9-1.3 1.3z"
  />
);
