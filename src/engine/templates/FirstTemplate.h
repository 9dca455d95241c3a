// Writes the first version of a template from a component class: a child for each of its references,
// a button for each operation that a click can call. It opens as it is, and people go on from there.
#pragma once

#include <string>
#include <string_view>

namespace engine {

class ComponentClass;

// It builds on one of the ready parts; what the class needs goes into that one's "Contents" or "Body",
// or else right below its top. Throws where there is no such part.
std::string WriteFirstTemplate(const ComponentClass& type, std::string_view part = "UI2/Parts/Window");

} // namespace engine
