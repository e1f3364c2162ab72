const list = (words: string) => words.trim().split(/\s+/);

/** A suggested user name is one of these, one of the animals, and a number. */
export const positiveAdjectives = list(`
  abundant adorable adventurous affectionate amazing ambitious authentic awesome beautiful beloved
  blessed blissful bold brave breathtaking bright brilliant bubbly calm capable caring charismatic
  charming cheerful clever colorful compassionate confident considerate courageous courteous creative
  cuddly daring darling dazzling dedicated delightful determined devoted dynamic eager earnest
  ecstatic efficient elegant empathetic enchanting encouraging endearing energetic enthusiastic
  excellent exciting exquisite extraordinary fabulous fantastic fascinating flawless friendly fun
  funny generous gentle genuine glamorous gleaming glorious gorgeous graceful gracious grand grateful
  great happy harmonious healing healthy heavenly helpful honest hopeful humble humorous imaginative
  impartial impressive incredible inspiring intelligent intuitive inventive joyful jubilant kind
  lovable lovely lucky luminous magical magnificent marvelous mellow memorable mesmerizing miraculous
  motivated noble optimistic outgoing outstanding passionate patient peaceful perfect playful pleasing
  plucky poised positive powerful precious pretty principled prompt proud radiant refreshing reliable
  remarkable resilient resolute resourceful respectful resplendent rewarding romantic satisfied
  satisfying secure sensitive serene shining skillful smart smiling smooth soothing sparkling special
  spectacular splendid spontaneous stellar stimulating stunning stylish sublime successful superb
  superior supportive supreme surprising sweet talented tenacious terrific thankful thorough thrilled
  thrilling tireless tolerant tranquil triumphant trusting truthful ultimate unbeatable unbelievable
  unforgettable unique uplifting valiant valuable vibrant victorious vigorous virtuous wise wonderful
  worthy youthful zealous
`);

export const farmAnimals = list(`
  ant bat bear beaver bee bird buffalo butterfly camel cat cheetah chicken chimpanzee cow crab
  crocodile deer dog dolphin duck eagle elephant emu ferret fish flamingo fly fox frog gazelle giraffe
  goat goldfish goose gorilla hamster hawk hippopotamus horse hyena jaguar jellyfish kangaroo koala
  lamb leopard lion lizard lobster monkey moose mouse octopus ostrich otter owl panda panther parrot
  pelican penguin pigeon puma rabbit raccoon ram rat rhinoceros rooster scorpion seagull seahorse
  sheep shark skunk snail snake spider squirrel starfish stork swan tiger toad tortoise toucan turkey
  turtle vulture walrus weasel whale wolf wombat woodpecker yak zebra
`);
