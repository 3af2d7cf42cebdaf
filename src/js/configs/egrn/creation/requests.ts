/*
 * Asks the register for places, either by the id of an object or by a typed text, and turns the
 * raw answers into `FoundAddress`. Both requests use `read` for this, so callers check for an
 * empty text and not for null.
 */
import { readEach } from '@/services/answers';
import { api_eav_endpoint, NetworkService } from '@/services/network';

/** The register's data of a place. Unknown values are empty texts. */
export interface FoundAddress {
  address: string;
  cadastralNumber: string;
}

type Raw = Partial<Record<keyof FoundAddress, string | null>>;

const read = ({ address, cadastralNumber }: Raw): FoundAddress => ({
  address: address ?? '',
  cadastralNumber: cadastralNumber ?? '',
});

export async function findAddressByObjectRealty(id: number): Promise<FoundAddress> {
  const { data } = await new NetworkService().fetch<{ data?: Raw | null }>({
    url: `${api_eav_endpoint}/egrn/find-address-by-object_realty/${encodeURIComponent(id)}`,
  });
  // A missing answer reads as two empty texts, which the creation store takes for a place without
  // a number.
  return read(data ?? {});
}

export async function findByAddress(search_string: string): Promise<FoundAddress[]> {
  const { data } = await new NetworkService().fetch<{ data?: Raw[] | null }>({
    url: `${api_eav_endpoint}/egrn/find-address`,
    method: 'POST',
    dontQueryParams: true,
    body: { search_string },
  });
  return readEach('An address of the register', data, read);
}
