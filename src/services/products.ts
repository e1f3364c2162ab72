import { fetchPhotos, type PhotoPage } from './fetchPhotos';
import { fetchOne } from './products/fetchOne';
import { fetchBrandProducts, fetchPostProducts } from './products/lists';
import { fetchProductRetailers } from './products/retailers';

const fetchProductImages = (page: PhotoPage) => fetchPhotos('product', page);

/** Everything about products, as the services index offers it. */
export const products = {
  fetchBrandProducts,
  fetchOne,
  fetchPostProducts,
  fetchProductImages,
  fetchProductRetailers,
};
