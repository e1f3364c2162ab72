import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const PlusIcon = (props: ShapeProps) => (
  <ShapeIcon {...props} box={24} shape="M11 5h2v6h6v2h-6v6h-2v-6H5v-2h6z" />
);
