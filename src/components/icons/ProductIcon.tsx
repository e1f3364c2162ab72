import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** A shopping bag with groceries. */
export const ProductIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={40}
    shape="M6 15.5h28V35.5a2.5 2.5 0 0 1-2.5 2.5h-23A2.5 2.5 0 0 1 6 35.5zM13 20.5a7 7 0 0 0 14 0h-2.5a4.5 4.5 0 0 1-9 0zM9 13V5.5h1.5V2h4v3.5H16V13zM18.5 13c-1.7-5.5.3-9.7 6-11 1.7 4.5.9 8.5-2.2 11zM25.5 13l3.6-7.6a2.3 2.3 0 0 1 4.2 2L30.7 13z"
  />
);
