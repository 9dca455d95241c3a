/*
 * Keeps colours, numbers and pictures by name, each kind in its own map, and reads them from JSON.
 * Read fills a new material through the same Set overloads that serve later changes, and the
 * getters share one lookup with a default. One name may stand in several maps, since a getter
 * looks only in its own.
 */
#include "engine/world/Material.h"

#include "engine/records/JsonValue.h"

namespace engine {

namespace {

template <class Values, class Value> Value Get(const Values& values, std::string_view name, Value otherwise) {
    const auto found = values.find(name);
    return found == values.end() ? otherwise : found->second;
}

} // namespace

bool Material::Has(std::string_view name) const {
    return colours.contains(name) || numbers.contains(name) || pictures.contains(name);
}

Colour Material::Colour(std::string_view name) const { return Get(colours, name, engine::Colour()); }

float Material::Number(std::string_view name) const { return Get(numbers, name, 1.0f); }

std::shared_ptr<const Picture> Material::Picture(std::string_view name) const {
    return Get(pictures, name, std::shared_ptr<const engine::Picture>());
}

// Set is const and the maps are mutable, so a material held through a pointer to const can be
// changed too. An earlier value of that name is replaced.
void Material::Set(std::string_view name, engine::Colour colour) const {
    colours.insert_or_assign(std::string(name), colour);
}

void Material::Set(std::string_view name, float number) const {
    numbers.insert_or_assign(std::string(name), number);
}

void Material::Set(std::string_view name, std::shared_ptr<const engine::Picture> picture) const {
    pictures.insert_or_assign(std::string(name), std::move(picture));
}

std::shared_ptr<Material> Material::Read(Resources& files, std::string_view path) {
    const auto text = files.Bytes(std::string(path) + ".json");
    // Without the file there is no material at all, not an empty one.
    if (!text)
        return nullptr;
    const JsonValue json = JsonValue::Parse(*text);
    auto material = std::make_shared<Material>();
    material->Shader = json["Shader"].As<std::string>();
    for (const auto& [name, colour] : json["Colours"].Members())
        material->Set(name, ColourFromText(colour.As<std::string>()));
    for (const auto& [name, number] : json["Numbers"].Members())
        material->Set(name, number.As<float>());
    // Pictures are loaded here, along with the material, and not when they are first asked for.
    for (const auto& [name, picture] : json["Pictures"].Members())
        material->Set(name, Files().Load<engine::Picture>(picture.As<std::string>()));
    return material;
}

} // namespace engine
