// Finds what a template, or an operation's argument, means by a name.
#pragma once

#include "engine/core/Object.h"

#include <string_view>
#include <vector>

namespace engine {

// The object of that name, or its component of the wanted class: on or below `from`, or else below
// the nearest parent where there is one. "Row/Icon" is an Icon somewhere below a Row. More than one
// where the name is ambiguous.
std::vector<Tracked*> FindNamed(const Object& from, std::string_view name, const ComponentClass* wanted);

// The object itself, or its first component of the wanted class, or null.
Tracked* PartOf(const Object& object, const ComponentClass* wanted);

} // namespace engine
