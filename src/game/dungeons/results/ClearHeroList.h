// The party after a victory, with gauges that fill through the levels gained:
// UI2/Window/ResultWinBase/ClearHeroList. It only shows; the heroes have their experience already.
#pragma once

#include "engine/ui/Sprite.h"
#include "heroes/HeroLists.h"
#include "wire/Dungeons.h"

#include <vector>

namespace inn {

class StandardIconDefaultHolders;

class UiWinPopUpScenarioDungeonClearHeroList : public Component {
public:
    static constexpr std::size_t IconCountInRow = 5;

    void Add(std::shared_ptr<HeroData> hero) { heroDataList.push_back(std::move(hero)); }
    void UpdateHeroIcons(int gainedExp, const std::vector<std::int64_t>& oldExps,
                         const std::vector<std::vector<std::int64_t>>& maxExpsForLevelUp);

private:
    Routine BeginEXPGaugeAnimation(std::size_t slot, std::int64_t oldExp, int gainedExp,
                                   std::vector<std::int64_t> maxExpsForLevelUp);

    Ref<StandardIconDefaultHolders> IconHolders;
    std::vector<Ref<Sprite>> BlockedHeroIcons, EXPGauge;
    HeroDataList heroDataList;
};

// --- Not used by the game yet

struct ScenarioDungeonClearInfo {
    ScenarioDungeonReturnPermitInfo ReturnInfo;
    std::vector<std::int64_t> OldExps;                        // of each hero, before the run
    std::vector<std::vector<std::int64_t>> MaxExpsForLevelUp; // what each level on its way needs
};

} // namespace inn
