/** The bundler gives a number for each file, which `expo-asset` knows the address of. */
declare module '*.ttf' {
  const file: number;
  export default file;
}

declare module '*.mp4' {
  const file: number;
  export default file;
}

declare module '*.png' {
  const picture: number;
  export default picture;
}
