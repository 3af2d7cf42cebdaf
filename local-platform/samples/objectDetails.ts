/** What an agent has entered when an object leaves its draft. Options are given by number, from 1. */
export function detailsOf(id: number, category: string, isSale: boolean) {
  // Wraps the id into 1 to `count`, so the same object gets the same answers on each call: id 7
  // gives 4 for a count of 4, and 2 for a count of 3.
  const oneOf = (count: number) => (id % count) + 1;
  const inBlock = { entrance: oneOf(4), floor_material: 1, heating: 1, elevators: 2 };
  const plot = { entrance_to_the_site: oneOf(3), communication_plot: [2, 3], distance_to_city: oneOf(15) };
  // A category that is not a key here yields undefined, which spreads to nothing below, so only
  // the common fields remain.
  const byCategory: Record<string, object> = {
    flat: inBlock,
    room: inBlock,
    house: { ...plot, type_house: oneOf(4), building_material: 6, material_roof: 1, status_plot: 1 },
    land: plot,
    commercial: {
      type_commercial_object: oneOf(4),
      floor: 1,
      number_storeys: oneOf(9),
      type_commercial_builder: oneOf(3),
    },
    garage: { type_garage: 1, status_garage: oneOf(2), material_roof: 2 },
  };
  // Later keys would win over the category's own, so the names must stay distinct.
  return {
    ...byCategory[category],
    ...(isSale
      ? { type_owner: 1, year_owner: oneOf(3), type_sale: oneOf(2) }
      : { who_is_pay_commission: true }),
    quality_owners: oneOf(2),
    exists_encumbrances: 1,
    draft_see_all: false,
    is_technical_object: false,
    is_public_attached: true,
  };
}
