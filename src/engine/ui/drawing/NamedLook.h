// What a sprite's name stands for: a frame of the theme, or else a picture of the art mapping.
#pragma once

#include "engine/core/Math.h"

#include <memory>
#include <string>

namespace engine {

struct Frame;
class Picture;

class NamedLook {
public:
    // Looks the name up where it is another than the last time.
    const NamedLook& Of(const std::string& name) const;

    Vec2 NaturalSize() const; // zero where there is nothing to see

    mutable std::shared_ptr<const engine::Frame> Frame;
    mutable std::shared_ptr<const engine::Picture> Picture;

private:
    mutable std::string name;
};

} // namespace engine
