/*
 * Turns JSON and the text of operation arguments into values or object references, and throws
 * where they do not fit.
 */
#include "engine/binding/FieldType.h"

#include "engine/binding/Names.h"
#include "engine/core/Component.h"

#include <algorithm>
#include <stdexcept>

namespace engine {

namespace {

bool IsDefault(const Argument& argument) { return argument.Type && *argument.Type == typeid(nullptr); }

} // namespace

void ReadNumbers(std::span<float> numbers, const JsonValue& json) {
    const auto given = json.As<std::vector<float>>();
    // Checked before anything is written. Fewer numbers are accepted and leave the rest as they
    // were: two for a Vec3 keep its z.
    if (given.size() > numbers.size())
        throw JsonError("There are " + std::to_string(given.size()) + " numbers where " +
                        std::to_string(numbers.size()) + " are wanted");
    std::copy(given.begin(), given.end(), numbers.begin());
}

void ReadArgument(const TypeInfo& type, void* value, const Argument& argument) {
    // The value is left untouched, so the caller must pass one that already holds its default.
    if (IsDefault(argument))
        return;
    if (!argument.Text)
        throw std::invalid_argument("It wants an argument of type " + type.Name());
    // The text true is JSON as it stands; text for other types is first quoted and escaped into a
    // JSON string.
    ReadJson(type, value,
             type.Kind == TypeKind::Bool ? std::string(*argument.Text)
                                         : WriteJson(std::string(*argument.Text)));
}

Tracked* FindArgument(const ComponentClass* wanted, const Argument& argument, const Component& component) {
    if (IsDefault(argument))
        return nullptr;
    if (!argument.Text)
        throw std::invalid_argument("It wants the name of an object as its argument");
    const auto found = FindNamed(component.Owner(), *argument.Text, wanted);
    // An ambiguous name is refused just like an unknown one, rather than taking the first match.
    if (found.size() != 1)
        throw std::invalid_argument(std::to_string(found.size()) + " objects are meant by " +
                                    std::string(*argument.Text));
    return found.front();
}

} // namespace engine
