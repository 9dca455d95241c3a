// Named colours, numbers and pictures of how something looks. Files().Load<Material> gives the one
// that all share: whoever sets something there changes it for everybody. A renderer that wants to
// differ makes its own copy.
//
// A name that a renderer does not know is kept and read back all the same. The world's renderers
// know "_Color" (multiplied), "_Alpha", "_MainTex", "_OutlineColor" with "_Outline" (its thickness),
// "_RimColor" with "_RimPower" (light around it) and "_Cutoff" (the share of a turn that a projected picture
// shows). With the shader "Unlit/Color" only "_Color" is seen, in the figure's shape.
#pragma once

#include "engine/core/Math.h"
#include "engine/pictures/Picture.h"

#include <map>
#include <string>
#include <string_view>

namespace engine {

class Material : public Resource {
public:
    std::string Shader;

    bool Has(std::string_view name) const;
    // White, 1 and none for a name that the material does not have.
    engine::Colour Colour(std::string_view name) const;
    float Number(std::string_view name) const;
    std::shared_ptr<const engine::Picture> Picture(std::string_view name) const;

    void Set(std::string_view name, engine::Colour colour) const;
    void Set(std::string_view name, float number) const;
    void Set(std::string_view name, std::shared_ptr<const engine::Picture> picture) const;

    // "<path>.json": {"Shader": …, "Colours": {name: colour}, "Numbers": …, "Pictures": …}
    static std::shared_ptr<Material> Read(Resources& files, std::string_view path);

private:
    mutable std::map<std::string, engine::Colour, std::less<>> colours;
    mutable std::map<std::string, float, std::less<>> numbers;
    mutable std::map<std::string, std::shared_ptr<const engine::Picture>, std::less<>> pictures;
};

} // namespace engine
