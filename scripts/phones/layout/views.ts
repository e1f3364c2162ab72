/** What the renderer tells of a view; its styles stand among the rest. */
export interface Props {
  [name: string]: unknown;
  accessibilityLabel?: string;
  accessibilityRole?: string;
  /** 0 is a screen that another one has put away. */
  activityState?: number;
  display?: string;
  nativeID?: string;
  numberOfLines?: number;
  opacity?: number;
  testID?: string;
  text?: string;
}

/** A view as the renderer makes it. */
export interface View {
  readonly tag: number;
  readonly viewName: string;
  readonly props: Props;
  readonly children: View[];
  /** The renderer's own name for it, to which events go. */
  readonly handle: unknown;
}

/** Where a view stands: in its parent, and on the screen. */
export interface Frame {
  view: View;
  /** As the view is now, with what animations have made of it. */
  props: Props;
  parent: Frame | undefined;
  left: number;
  top: number;
  width: number;
  height: number;
  pageX: number;
  pageY: number;
  /** Of a text: the words, and the height that it would take if it could. */
  text?: string;
  wantedHeight?: number;
}

export const isParagraph = ({ viewName }: View): boolean => viewName === 'RCTText';
export const isInput = ({ viewName }: View): boolean => viewName.includes('TextInput');
export const isMultiline = ({ viewName, props }: View): boolean => !!props.multiline || viewName.includes('Multiline');
export const isScroller = ({ viewName }: View): boolean => viewName.endsWith('ScrollView');
export const isModal = ({ viewName }: View): boolean => viewName.endsWith('ModalHostView');
export const isPicture = ({ viewName }: View): boolean => /Image(View)?$/.test(viewName);

export const isPutAway = ({ display, activityState }: Props): boolean => display === 'none' || activityState === 0;

/** Whether a view is what a list moves sideways. */
export const isWide = ({ parent, width }: Frame): boolean =>
  !!parent && isScroller(parent.view) && width > parent.width + 1;

/** A frame with all around it, the innermost first. */
export function around(frame: Frame): Frame[] {
  return [frame, ...(frame.parent ? around(frame.parent) : [])];
}
