// A deep copy, which shares nothing with its original.
//
// Assigning a List, a Map or a Record shares it, and so does copying a struct that holds one; Copy()
// goes one level deep. A value that gets a second owner, such as a hero in another player's mail, is
// cloned. The clone is what saving and loading would make of it.
#pragma once

#include "engine/records/Json.h"

namespace engine {

template <class T> T Clone(const T& value) { return ReadJson<T>(WriteJson(value)); }

} // namespace engine
