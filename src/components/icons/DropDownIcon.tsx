import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** Says that a press opens a menu. */
export const DropDownIcon = (props: ShapeProps) => <ShapeIcon {...props} box={24} shape="M7 10l5 5 5-5z" />;
