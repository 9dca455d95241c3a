#include "engine/core/Ref.h"

#include <stdexcept>
#include <string>
#include <vector>

namespace engine {

namespace {

// Lives are handed on, never given back: a Ref may look at one long after its target is gone.
std::vector<Life*>& FreeLives() {
    static auto& lives = *new std::vector<Life*>;
    return lives;
}

Life* NewLife() {
    static auto& blocks = *new std::vector<Life*>;
    constexpr int blockSize = 1024;
    auto& lives = FreeLives();
    if (lives.empty()) {
        Life* const block = blocks.emplace_back(new Life[blockSize]);
        for (int i = blockSize; i-- > 0;)
            lives.push_back(block + i);
    }
    Life* const life = lives.back();
    lives.pop_back();
    return life;
}

} // namespace

Tracked::Tracked() : life(NewLife()) {}

Tracked::~Tracked() { EndLife(); }

void Tracked::EndLife() {
    if (!life)
        return;
    ++life->Count;
    FreeLives().push_back(life);
    life = nullptr;
}

void ThrowEmptyRef(std::string_view typeName) {
    throw std::runtime_error("An empty reference to " + std::string(typeName) + " was used.");
}

} // namespace engine
