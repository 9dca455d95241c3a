#include "engine/resources/Resources.h"

#include "engine/core/Engine.h"

namespace engine {

Resources::Resources(std::filesystem::path content) : content(std::move(content)) {}

Resources& Files() {
    return Engine::Current().Files();
}

} // namespace engine
