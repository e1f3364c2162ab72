import { ShapeIcon, type ShapeProps } from './ShapeIcon';

/** Two people. */
export const SocialIcon = (props: ShapeProps) => (
  <ShapeIcon
    {...props}
    box={[40, 26]}
    shape="M14 0a6 6 0 1 1 0 12 6 6 0 0 1 0-12zM14 14.5c7.5 0 13 4 13 9V26H1v-2.5c0-5 5.5-9 13-9zM27.5 1.5a5 5 0 1 1-2.4 9.4 8.5 8.5 0 0 0 0-8.8 5 5 0 0 1 2.4-.6zM30 26v-2.5c0-3.6-1.8-6.7-4.8-8.9.8-.1 1.5-.1 2.3-.1C34.5 14.5 39 18 39 22.5V26z"
  />
);
