import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const HiddenEyeIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M12 5.5c4.6 0 8.3 2.7 10 6.5-.6 1.4-1.5 2.6-2.6 3.6l-2.9-2.9a4.6 4.6 0 0 0-5.2-5.2L9.4 5.9c.8-.3 1.7-.4 2.6-.4zM3.4 3.2l17.4 17.4-1.3 1.3-3.3-3.3c-1.3.5-2.7.7-4.2.7-4.6 0-8.3-2.7-10-6.5.8-1.8 2.1-3.3 3.7-4.5L2.1 4.5zM7.7 10.3a4.6 4.6 0 0 0 6 6z"
  />
);
