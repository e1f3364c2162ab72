import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const CameraIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={40}
    shape="M14.5 7h11l3 4H33a4 4 0 0 1 4 4v16a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V15a4 4 0 0 1 4-4h4.5zM20 14a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zm0 3.2a5.3 5.3 0 1 1 0 10.6 5.3 5.3 0 0 1 0-10.6z"
  />
);
