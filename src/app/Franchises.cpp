/*
 * Reads the clubs by country and flattens them into one list, country after country in the order
 * of the map's keys.
 */
#include "app/Franchises.h"

void read(const Json& json, Franchises& franchises) {
  const Members member(json);
  if (member("franchises", franchises.byCountry)) {
    // The same object is read into at later logins; uncleared, it would list clubs twice.
    franchises.all.clear();
    for (const auto& [country, clubs] : franchises.byCountry) {
      franchises.all.insert(franchises.all.end(), clubs.begin(), clubs.end());
    }
  }
  member("franchises_popular", franchises.popular);
  member("country_sort", franchises.countries);
}
