// The two works that the player lends heroes to. Such a hero carries the work's flag, and is its own owner.
//
//     ExplorationWork.Release(GuildWork::Find(answer.Heroes));
#pragma once

#include "engine/records/List.h"
#include "heroes/HeroActionTypeStatus.h"

#include <cstdint>
#include <memory>

namespace inn {

class HeroData;
struct HeroInfo;

struct GuildWork {
    using Heroes = List<std::shared_ptr<HeroData>>;

    // The player's own. Both throw for an unknown one.
    static Heroes Find(const List<std::int64_t>& ids);
    static Heroes Find(const List<HeroInfo>& heroes);

    bool Holds(const HeroData& hero) const;
    void Mark(const Heroes& heroes) const;
    void Release(HeroData& hero) const;
    void Release(const Heroes& heroes) const;

    HeroActionType Flag;
};

constexpr GuildWork FloorWork{HeroActionType::GuildReinforce};
constexpr GuildWork ExplorationWork{HeroActionType::GuildRaidExplore};

} // namespace inn
