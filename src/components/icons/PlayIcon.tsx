import { ShapeIcon, type ShapeProps } from './ShapeIcon';

export const PlayIcon = (props: ShapeProps) => <ShapeIcon {...props} box={24} shape="M8 5v14l11-7z" />;
