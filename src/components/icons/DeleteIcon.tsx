import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const DeleteIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={24}
    shape="M9 3h6l1 1.5h4v2H4v-2h4zM5.5 8h13l-.9 11.3a2 2 0 0 1-2 1.7H8.4a2 2 0 0 1-2-1.7z"
  />
);
