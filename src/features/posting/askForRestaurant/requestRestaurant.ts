import { http } from '@/api/http';
import { config } from '@/app/config';

export interface WantedRestaurant {
  restName: string;
  restAddress: string;
  restCity: string;
  restCountry: string;
  remarks: string;
}

/** The member who asks, with the email address for the moderators' answer. */
interface Sender {
  name: string;
  email: string;
}

/** Asks the moderators to add a restaurant. Rejects if they did not get the request. */
export async function requestRestaurant(wanted: WantedRestaurant, { name, email }: Sender): Promise<void> {
  const { restName, restAddress, restCity, restCountry, remarks } = wanted;
  const text = [
    `Name: ${name}`,
    `Email: ${email}`,
    `Restaurant name: ${restName}`,
    `Restaurant address: ${restAddress}`,
    `Remarks: ${remarks || '-'}`,
  ].join('. ');
  const restaurantDetails = {
    name: restName.trim(),
    address: restAddress.trim(),
    city: restCity.trim(),
    country: restCountry.trim(),
  };
  await http.post(config.api.reports, { type: 'addRestaurant', text, restaurantDetails });
}
