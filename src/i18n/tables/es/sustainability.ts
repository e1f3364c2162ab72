/*
 * Describes sustainability hashtags in Spanish for dishes, products and listings, with a heading
 * and short explanations to go with them. Every entry pairs a label, which becomes the hashtag,
 * with a description for the reader. Labels are lower case and unbroken because a space would end
 * a hashtag early: "comercio justo" would tag only "comercio". Four labels, among them
 * residuocero, occur under both dish and product with different descriptions, so a label
 * identifies a text only together with its list. Changing a label changes the tag itself, while a
 * description can be reworded freely.
 */
import type { Copy } from '../../copy';

/**
 * This entry is a bare string, unlike the objects beside it, so it is used directly and has no
 * nested keys. It names no kind of item, which lets the same heading stand above dish and product
 * tags alike.
 */
export const header: Copy['header'] = 'Factores de sostenibilidad';

/**
 * Keyed by the kind of item being tagged, with the same dish and product keys as the label lists,
 * so one value can select both the explanation and its tags. There is no listing entry here,
 * although the labels have a listing list; code that indexes this object by kind has to allow for
 * that. The dish text also mentions restaurants and the product text mentions brands, because
 * several descriptions in each list are about the business rather than the item. For instance,
 * negociodemujeres speaks of the restaurant under dish and of the brand under product.
 */
export const infoHeading: Copy['infoHeading'] = {
  dish: 'Los hashtags de sostenibilidad ayudan a otros miembros a conocer mejor los platos y los restaurantes que los preparan.',
  product: 'Los hashtags de sostenibilidad ayudan a otros miembros a conocer mejor los productos y las marcas que hay detrás.',
};

// Labels become hashtags, which hold no accents.
export const sustainabilityLabels: Copy['sustainabilityLabels'] = {
  dish: [
    {
      label: 'productolocal',
      description: 'La mayoría de los ingredientes se cultivan o se elaboran cerca. Viajan menos, llegan más frescos y apoyan a quienes trabajan el campo en la región.',
    },
    {
      label: 'residuocero',
      description: 'El restaurante evita los desperdicios: aprovecha los ingredientes de la raíz a la hoja, composta lo que sobra y prescinde de los artículos de un solo uso.',
    },
    {
      label: 'ecoparallevar',
      description: 'La comida para llevar viene en envases que se pueden reutilizar, reciclar o compostar, o en los recipientes que traes de casa.',
    },
    {
      label: 'organico',
      description: 'Los ingredientes se cultivan sin pesticidas ni fertilizantes sintéticos, y así el suelo, el agua y la fauna se mantienen sanos.',
    },
    {
      label: 'negociodeminorias',
      description: 'El restaurante es de personas de una comunidad con poca presencia entre quienes tienen un negocio. Apoyarlo ayuda a repartir mejor las oportunidades.',
    },
    {
      label: 'negociodemujeres',
      description: 'El restaurante es de mujeres o lo dirigen mujeres. Apoyarlo ayuda a cerrar la brecha que todavía encuentran en el mundo de los negocios.',
    },
    {
      label: 'negociolgbtq',
      description: 'El restaurante es de personas de la comunidad LGBTQ+. Apoyarlo ayuda a que en el mundo de los negocios haya sitio para todo el mundo.',
    },
  ],
  product: [
    {
      label: 'comerciojusto',
      description: 'Quienes cultivan y elaboran el producto reciben un pago justo y trabajan en condiciones seguras. La etiqueta suele llevar un certificado de comercio justo.',
    },
    {
      label: 'residuocero',
      description: 'El producto te ayuda a vivir con menos residuos: viene sin envases innecesarios, dura mucho o sustituye a algo que se tira después de un solo uso.',
    },
    {
      label: 'hechoconrespeto',
      description: 'Todas las personas que participaron en su elaboración recibieron un trato respetuoso: pago justo, trabajo seguro, sin trabajo infantil y sin daño a los animales.',
    },
    {
      label: 'compostable',
      description: 'El producto o su envase se convierte en compost en pocos meses y devuelve nutrientes al suelo. Algunos materiales necesitan una planta de compostaje industrial.',
    },
    {
      label: 'biodegradable',
      description: 'La naturaleza descompone el producto o su envase con el tiempo, sin que quede nada dañino.',
    },
    {
      label: 'reciclable',
      description: 'El producto o su envase se puede recoger y convertir en algo nuevo. Consulta qué acepta el servicio de reciclaje de tu zona.',
    },
    {
      label: 'reciclajecreativo',
      description: 'El producto está hecho con materiales que habrían acabado en la basura y les da una vida nueva y mejor.',
    },
    {
      label: 'reutilizable',
      description: 'El producto está pensado para usarse una y otra vez, y así sustituye a cosas que se tiran después de un solo uso.',
    },
    {
      label: 'ecoenvase',
      description: 'El envase es lo más pequeño posible y está hecho con materiales reciclados, reciclables o compostables.',
    },
    {
      label: 'sinaceitedepalma',
      description: 'El producto no contiene aceite de palma, cuyas plantaciones son una de las principales causas de la pérdida de selvas y de los animales que viven en ellas.',
    },
    {
      label: 'negociodeminorias',
      description: 'La marca es de personas de una comunidad con poca presencia entre quienes tienen un negocio. Apoyarla ayuda a repartir mejor las oportunidades.',
    },
    {
      label: 'negociodemujeres',
      description: 'La marca es de mujeres o la dirigen mujeres. Apoyarla ayuda a cerrar la brecha que todavía encuentran en el mundo de los negocios.',
    },
    {
      label: 'negociolgbtq',
      description: 'La marca es de personas de la comunidad LGBTQ+. Apoyarla ayuda a que en el mundo de los negocios haya sitio para todo el mundo.',
    },
  ],
  listing: [
    {
      label: 'upcycled',
      description: 'Hecho con materiales que habrían acabado en la basura y que ahora tienen una vida nueva y mejor.',
    },
    {
      label: 'ethicallymade',
      description: 'Hecho con respeto por todas las personas que participan: pago justo, trabajo seguro y sin daño a los animales.',
    },
    {
      label: 'localeconomy',
      description: 'Hecho y vendido cerca. Al comprarlo, el dinero se queda en el barrio y se evitan viajes largos.',
    },
    {
      label: 'preloved',
      description: 'Ya hizo feliz a alguien y está listo para su próximo hogar. Comprar de segunda mano ahorra todo lo que cuesta fabricar algo nuevo.',
    },
    {
      label: 'advocacy',
      description: 'Da voz a una causa o dona parte de lo que gana a quienes trabajan por ella.',
    },
  ],
};
