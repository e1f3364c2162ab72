import Svg, { Path } from 'react-native-svg';

interface Props {
  width?: number;
  height?: number;
}

export const GoogleIcon = ({ width = 18, height = 18 }: Props) => (
  <Svg height={height} viewBox="0 0 186.69 190.5" width={width}>
    <Path
      d="M95 78V114H146C144 126 137 136 126 143L157 167C176 150 187 125 187 96 187 90 186 84 185 78Z"
      fill="#4285f4"
    />
    <Path
      d="M42 113 35 119 10 138C26 169 58 190 95 190 121 190 142 182 157 167L126 143C118 149 107 152 95 152 70 152 49 135 42 113Z"
      fill="#34a853"
    />
    <Path d="M10 52C4 65 0 80 0 95 0 111 4 125 10 138L42 113C40 107 39 101 39 95 39 89 40 83 42 77Z" fill="#fbbc05" />
    <Path
      d="M95 38C109 38 122 43 132 52L159 25C142 10 121 0 95 0 58 0 26 21 10 52L42 77C49 55 70 38 95 38Z"
      fill="#ea4335"
    />
  </Svg>
);
