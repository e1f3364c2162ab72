import type { Copy } from '../../copy';

export const header: Copy['header'] = 'Sustainability Factors';

export const infoHeading: Copy['infoHeading'] = {
  dish: 'Sustainability hashtags help other members know more about dishes and the restaurants they are from.',
  product: 'Sustainability hashtags help other members know more about products and the brands behind them.',
};

export const sustainabilityLabels: Copy['sustainabilityLabels'] = {
  dish: [
    {
      label: 'locallysourced',
      description: 'Most of the ingredients are grown or made nearby. They travel less, arrive fresher and support the farmers of the region.',
    },
    {
      label: 'zerowaste',
      description: 'The restaurant avoids waste: it uses ingredients from root to leaf, composts what is left and does without single-use items.',
    },
    {
      label: 'ecotakeout',
      description: 'Takeout comes in packaging that can be reused, recycled or composted, or in the containers that you bring along.',
    },
    {
      label: 'organic',
      description: 'The ingredients are grown without synthetic pesticides and fertilizers, which keeps soil, water and wildlife healthy.',
    },
    {
      label: 'minorityowned',
      description: 'The restaurant is owned by people from a community that is underrepresented among business owners. Supporting it helps to share opportunities more fairly.',
    },
    {
      label: 'womenowned',
      description: 'The restaurant is owned or led by women. Supporting it helps to close the gap that women still face in business.',
    },
    {
      label: 'lgbtqowned',
      description: 'The restaurant is owned by members of the LGBTQ+ community. Supporting it helps to make business a place where everyone belongs.',
    },
  ],
  product: [
    {
      label: 'fairtrade',
      description: 'The people who grow and make the product are paid fairly and work in safe conditions. A fair trade certificate often stands on the label.',
    },
    {
      label: 'zerowaste',
      description: 'The product helps you to live with less waste: it comes without needless packaging, lasts long or replaces something that is thrown away after one use.',
    },
    {
      label: 'ethicallymade',
      description: 'Everyone who took part in making the product was treated with respect: fair pay, safe work, no child labor and no harm to animals.',
    },
    {
      label: 'compostable',
      description: 'The product or its packaging turns into compost within a few months and gives nutrients back to the soil. Some materials need an industrial composter.',
    },
    {
      label: 'biodegradable',
      description: 'The product or its packaging is broken down by nature over time and leaves nothing harmful behind.',
    },
    {
      label: 'recyclable',
      description: 'The product or its packaging can be collected and made into something new. Check what your local recycling service accepts.',
    },
    {
      label: 'upcycled',
      description: 'The product is made from materials that would otherwise have been thrown away, and gives them a new and better life.',
    },
    {
      label: 'reusable',
      description: 'The product is made to be used again and again, and so replaces things that are thrown away after one use.',
    },
    {
      label: 'ecopackaging',
      description: 'The packaging is kept small and made from materials that are recycled, recyclable or compostable.',
    },
    {
      label: 'palmoilfree',
      description: 'The product contains no palm oil, whose plantations are a main cause of the loss of rainforests and of the animals that live there.',
    },
    {
      label: 'minorityowned',
      description: 'The brand is owned by people from a community that is underrepresented among business owners. Supporting it helps to share opportunities more fairly.',
    },
    {
      label: 'womenowned',
      description: 'The brand is owned or led by women. Supporting it helps to close the gap that women still face in business.',
    },
    {
      label: 'lgbtqowned',
      description: 'The brand is owned by members of the LGBTQ+ community. Supporting it helps to make business a place where everyone belongs.',
    },
  ],
  listing: [
    {
      label: 'upcycled',
      description: 'Made from materials that would otherwise have been thrown away, and given a new and better life.',
    },
    {
      label: 'ethicallymade',
      description: 'Made with respect for everyone involved: fair pay, safe work and no harm to animals.',
    },
    {
      label: 'localeconomy',
      description: 'Made and sold nearby. Buying it keeps money in the neighborhood and saves long journeys.',
    },
    {
      label: 'preloved',
      description: 'Had a happy owner before and is ready for the next one. Buying second-hand saves what it takes to make something new.',
    },
    {
      label: 'advocacy',
      description: 'Speaks up for a cause, or gives part of what it earns to people who work for one.',
    },
  ],
};
