/** The props of a native view, with its styles among them. */
export interface Props {
  [name: string]: unknown;
  accessibilityLabel?: string;
  accessibilityRole?: string;
  /** 0 is a screen that is hidden below another one. */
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
  /** React's own handle for the view, to which events are sent. */
  readonly handle: unknown;
}

/** The position of a view in its parent (`left`, `top`) and on the screen (`pageX`, `pageY`). */
export interface Frame {
  view: View;
  /** The current props, including what animations have changed. */
  props: Props;
  parent: Frame | undefined;
  left: number;
  top: number;
  width: number;
  height: number;
  pageX: number;
  pageY: number;
  /** Only for texts: the content, and the height that it would take without a limit. */
  text?: string;
  wantedHeight?: number;
}

export const isParagraph = ({ viewName }: View): boolean => viewName === 'RCTText';
export const isInput = ({ viewName }: View): boolean => viewName.includes('TextInput');
export const isMultiline = ({ viewName, props }: View): boolean => !!props.multiline || viewName.includes('Multiline');
export const isScroller = ({ viewName }: View): boolean => viewName.endsWith('ScrollView');
export const isModal = ({ viewName }: View): boolean => viewName.endsWith('ModalHostView');
export const isPicture = ({ viewName }: View): boolean => /Image(View)?$/.test(viewName);

export const isHidden = ({ display, activityState }: Props): boolean => display === 'none' || activityState === 0;

/** Whether a view is wider than the list around it, which scrolls sideways then. */
export const isWide = ({ parent, width }: Frame): boolean =>
  !!parent && isScroller(parent.view) && width > parent.width + 1;

/** A frame with all its ancestors, the innermost first. */
export function withAncestors(frame: Frame): Frame[] {
  return [frame, ...(frame.parent ? withAncestors(frame.parent) : [])];
}
