// The protocol keeps its sets as lists.
#pragma once

#include "engine/records/List.h"

#include <type_traits>

namespace inn::server {

template <class T> void AddOnce(engine::List<T>& set, const std::type_identity_t<T>& item) {
    if (!set.Contains(item))
        set.Add(item);
}

} // namespace inn::server
